using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Blends between two values along a curve, by the time that has passed.</summary>
public static partial class Easings
{
    /// <param name="factor">How far the back curves overshoot; 1 is the classic curve. The others ignore it.</param>
    public static float Apply(float from, float to, float time, float duration, EaseFunc function, float factor = 1) =>
        (to - from) * Eased(time, duration, function, factor) + from;

    public static Vector2 Apply(Vector2 from, Vector2 to, float time, float duration, EaseFunc function, float factor = 1) =>
        (to - from) * Eased(time, duration, function, factor) + from;

    public static Vector3 Apply(Vector3 from, Vector3 to, float time, float duration, EaseFunc function, float factor = 1) =>
        (to - from) * Eased(time, duration, function, factor) + from;

    public static SKColorF Apply(SKColorF from, SKColorF to, float time, float duration, EaseFunc function, float factor = 1) =>
        Blend(from, to, Eased(time, duration, function, factor));

    public static Quaternion Apply(Quaternion from, Quaternion to, float time, float duration, EaseFunc function, float factor = 1) =>
        Quaternion.Slerp(from, to, Eased(time, duration, function, factor));

    /// <summary>Turns angles in degrees the shorter way round; they never pass their target.</summary>
    public static Vector3 ApplyAngle(Vector3 from, Vector3 to, float time, float duration, EaseFunc function, float factor = 1) =>
        BlendAngles(from, to, Eased(time, duration, function, factor));

    public static SKColorF Blend(SKColorF from, SKColorF to, float share) => new(
        (to.Red - from.Red) * share + from.Red,
        (to.Green - from.Green) * share + from.Green,
        (to.Blue - from.Blue) * share + from.Blue,
        (to.Alpha - from.Alpha) * share + from.Alpha);

    public static Vector3 BlendAngles(Vector3 from, Vector3 to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return from + share * new Vector3(ShorterTurn(to.X - from.X), ShorterTurn(to.Y - from.Y), ShorterTurn(to.Z - from.Z));
    }

    /// <summary>The share of the duration that has passed, 0 to 1. What takes no time is over at once.</summary>
    public static float Progress(float time, float duration) => duration > 0 ? Math.Clamp(time, 0, duration) / duration : 1;

    private static float Eased(float time, float duration, EaseFunc function, float factor) =>
        Interpolate(Progress(time, duration), function, factor);

    private static float ShorterTurn(float degrees)
    {
        degrees = Math.Clamp(degrees - 360 * MathF.Floor(degrees / 360), 0, 360);
        return degrees > 180 ? degrees - 360 : degrees;
    }
}
