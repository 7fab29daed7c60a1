using System.Numerics;

namespace Engine;

/// <summary>A finger on the screen (a mouse is one finger). Places are in pixels, counted from the lower left.</summary>
public sealed class Finger(int index, Vector2 start)
{
    private readonly (float Age, Vector2 At)[] trail = new (float, Vector2)[32];
    private int steps;

    public int Index => index;
    public Vector2 StartPosition { get; set; } = start;
    public Vector2 LastPosition { get; set; } = start;
    public Vector2 Position { get; set; } = start;

    /// <summary>Real seconds since it went down.</summary>
    public float Age { get; set; }

    /// <summary>It went down on something of the interface, so the world below must not feel it.</summary>
    public bool StartedOverInterface { get; set; }

    /// <summary>It touches in this frame, and did in the last one.</summary>
    public bool IsPresent { get; set; } = true;
    public bool WasPresent { get; set; }

    public bool IsDown => IsPresent && !WasPresent;
    public bool IsUp => !IsPresent && WasPresent;
    public Vector2 Movement => Position - LastPosition;

    /// <summary>How far it has gone in the last seconds, to tell a flick from a slow drag. It remembers about a quarter of a second.</summary>
    public Vector2 MovementWithin(float seconds)
    {
        var from = Position;
        for (int step = steps - 1; step >= Math.Max(0, steps - trail.Length); step--)
        {
            var (age, at) = trail[step % trail.Length];
            if (Age - age > seconds) break;
            from = at;
        }
        return Position - from;
    }

    internal void LeaveTrail() => trail[steps++ % trail.Length] = (Age, Position);
}
