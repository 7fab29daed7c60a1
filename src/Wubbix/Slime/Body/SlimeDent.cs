using System.Numerics;

namespace Wubbix.Slime;

/// <summary>A hollow that a finger presses into the body, until it has sprung back.</summary>
/// <param name="finger">Its index.</param>
/// <param name="side">-1 or 1 in the sheet's mirror image to the left or right of it.</param>
public sealed class SlimeDent(int finger, Vector2 place, int side, float radius)
{
    // Share of the way to the finger, and of the change of strength, in one frame.
    private const float Following = .5f, Swelling = .25f;

    // How much deeper than its surroundings it is when it begins to show, and when all of it does.
    private const float Shallow = .05f, Deep = .45f;

    public int Finger { get; } = finger;

    /// <summary>Where its middle would be if the sheet were at rest.</summary>
    public Vector2 Place { get; private set; } = place;
    public int Side { get; private set; } = side;
    public float Radius { get; } = radius;

    /// <summary>How much of it is seen, 0..1.</summary>
    public float Strength { get; private set; }

    public void Follow(Vector2 place, int side)
    {
        Place = Vector2.Lerp(Place, place, Following);
        Side = side;
    }

    /// <param name="depth">How much deeper than its surroundings it is now.</param>
    public void Settle(float depth) =>
        Strength += Swelling * (Math.Clamp((depth - Shallow) / (Deep - Shallow), 0, 1) - Strength);
}
