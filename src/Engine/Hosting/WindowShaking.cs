using System.Numerics;
using SDL;

namespace Engine;

/// <summary>Nobody shakes a desktop computer, but its windows can be shaken.</summary>
internal sealed unsafe class WindowShaking(GameWindow window) : IAccelerometer
{
    private const float UnitsPerMetre = 96 / .0254f, Gravity = 9.81f;

    private Vector2? place;
    private Vector2 speed;

    public Vector3 Acceleration { get; private set; }

    /// <summary>To be called once a frame.</summary>
    public void Step(float seconds)
    {
        if (seconds <= 0) return;
        int x, y;
        SDL3.SDL_GetWindowPosition(window.Handle, &x, &y);
        var now = new Vector2(x, -y) / UnitsPerMetre;
        var nowSpeed = (now - (place ?? now)) / seconds;
        Acceleration = new((nowSpeed - speed) / (seconds * Gravity), 0);
        (place, speed) = (now, nowSpeed);
    }
}
