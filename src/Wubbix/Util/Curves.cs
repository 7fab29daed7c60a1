/*
 * Holds curves by id in a component and blends values along them. The static methods find that
 * component in the loaded scenes; each Apply turns time and duration into progress, sends it
 * through the named curve and uses the result as the share between from and to.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Curves that a designer draws and code asks for by name.</summary>
public sealed class Curves(params IEnumerable<CurveData> curves) : Component
{
    /// <summary>
    /// Of several curves with the same id the last one wins; without the grouping, a duplicate
    /// would throw.
    /// </summary>
    private readonly Dictionary<string, Curve> curvesByID = curves.GroupBy(curve => curve.Id).ToDictionary(same => same.Key, same => same.Last().Curve);

    /// <summary>Others ask for curves as soon as they are created.</summary>
    public override int CreationOrder => -100;

    /// <summary>
    /// The fallback serves both when no Curves component is found and when the id is unknown.
    /// </summary>
    public static float Interpolate(float pos, string curveID, float fallback) =>
        Stage.Current.Scenes.Get<Curves>()?.curvesByID.GetValueOrDefault(curveID)?.At(pos) ?? fallback;

    /// <summary>
    /// From 2 to 10, a share of 0.25 gives 4; a curve that rises to 1.1 overshoots to 10.8.
    /// </summary>
    public static float Apply(float from, float to, float time, float duration, string curveID) => from + (to - from) * Share(time, duration, curveID);
    public static Vector2 Apply(Vector2 from, Vector2 to, float time, float duration, string curveID) => from + (to - from) * Share(time, duration, curveID);
    public static Vector3 Apply(Vector3 from, Vector3 to, float time, float duration, string curveID) => from + (to - from) * Share(time, duration, curveID);
    public static SKColorF Apply(SKColorF from, SKColorF to, float time, float duration, string curveID) => Easings.Blend(from, to, Share(time, duration, curveID));

    /// <summary>Turns angles in degrees the shorter way round.</summary>
    public static Vector3 ApplyAngle(Vector3 from, Vector3 to, float time, float duration, string curveID) =>
        Easings.BlendAngles(from, to, Share(time, duration, curveID));

    /// <summary>
    /// An unknown curve gives the share 1, so the value jumps straight to its end.
    /// </summary>
    private static float Share(float time, float duration, string curveID) => Interpolate(Easings.Progress(time, duration), curveID, 1);
}
