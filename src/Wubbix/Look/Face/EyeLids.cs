using System.Numerics;
using static Wubbix.Look.FaceMath;

namespace Wubbix.Look;

/// <summary>Where the two lids of an eye stand: heights (y down) over the eye's width, from its middle.</summary>
/// <param name="Lid">0 open, 1 shut.</param>
/// <param name="Smile">The lower lid pushed up; a shut eye becomes a happy arc.</param>
/// <param name="Squeeze">Screwed up to &gt; or &lt;.</param>
/// <param name="Slant">Pixels that the lid droops at the outer corner.</param>
/// <param name="Outward">-1 for the left eye, 1 for the right one.</param>
public readonly record struct EyeLids(float Lid, float Smile, float Squeeze, float Slant, int Outward)
{
    public const float HalfWidth = 75;

    private static readonly Vector2[] BallTop = Quarter(-84, -55.4f), BallFloor = Quarter(64, 42.2f);

    private float Deep => Mix(35, -28, Smile);

    /// <summary>The line of a shut eye.</summary>
    private float Shut(float x) => Deep + (9 - Deep) * Square(x / 56);

    /// <summary>The upper lid's edge: a gentle arch all the way down; only the last bit turns into the shut line.</summary>
    public float Fold(float x)
    {
        float arch = Mix(Mix(20, 11 + 26 * Smile, Lid), 9 - Deep, Smooth(.72f, 1, Lid));
        return Mix(-98, Deep, Lid) + arch * Square(x / 56) + Slant * (.5f + Outward * x / 150) * (1 - Lid);
    }

    public float Upper(float x) => SoftMax(Rim(BallTop, x), Fold(x));

    public float Lower(float x)
    {
        float raised = Mix(Mix(86, 30 + 14 * Square(x / 56), Smile), Shut(x), Smooth(.45f, 1, Lid));
        return -SoftMax(-Rim(BallFloor, x), -raised);
    }

    /// <summary>Where the lid's edge leaves the ball on one side (-1 or 1).</summary>
    public float Reach(int side)
    {
        for (int i = 74; i > 0; i -= 2)
            if (Fold(side * i) > Rim(BallTop, i) - 4) return i;
        return HalfWidth;
    }

    private static float Rim(Vector2[] quarter, float x)
    {
        x = MathF.Min(MathF.Abs(x), HalfWidth);
        for (int i = 1; i < quarter.Length; i++)
        {
            var (a, b) = (quarter[i - 1], quarter[i]);
            if (x <= b.X) return Mix(a.Y, b.Y, b.X > a.X ? (x - a.X) / (b.X - a.X) : 0);
        }
        return 0;
    }

    private static Vector2[] Quarter(float height, float handle)
    {
        var points = new Vector2[41];
        Curve(points, new(0, height), new(45, height), new(HalfWidth, handle), new(HalfWidth, 0));
        return points;
    }
}
