using SkiaSharp;
using static Wubbix.Look.FaceMath;

namespace Wubbix.Look;

/// <summary>The tones of the face's drawing, made from one colour of the jelly and one of the eyes.</summary>
public static class FaceTones
{
    // Shadows turn towards blue on the shorter way round, lights away from it.
    private const float ColdHue = 240;

    // So much of the eyelids' own colour shows on them.
    private const float Paint = .35f;

    /// <summary>For a face whose eyelids are as the jelly is.</summary>
    public static Dictionary<SKColor, SKColor> Of(FaceRig rig, SKColorF iris, SKColorF jelly) => Of(rig, iris, jelly, jelly);

    /// <param name="jelly">as most of it is seen</param>
    public static Dictionary<SKColor, SKColor> Of(FaceRig rig, SKColorF iris, SKColorF eyelid, SKColorF jelly)
    {
        var mid = (SKColor)Shown(jelly);
        var lid = (SKColor)Blend(mid, 1, Shown(eyelid), Paint);
        return new()
        {
            [rig.Drawn("hi")] = Tone(mid, l => Mix(l, 1, .74f), -14, 1.1f),
            [rig.Drawn("top")] = Tone(mid, l => Mix(l, 1, .38f), -8, 1.1f),
            [rig.Drawn("mid")] = mid,
            [rig.Drawn("low")] = Tone(mid, l => l * .78f, 7, 1),
            [rig.Drawn("deep")] = Tone(mid, l => l * .6f, 13, 1),
            [rig.Drawn("lid")] = Tone(lid, l => l * .95f, 1, 1),
            [rig.Drawn("lid2")] = Tone(lid, l => l * .63f, 9, 1),
            [rig.Drawn("iris")] = (SKColor)Shown(iris),
            [rig.Drawn("irisEdge")] = (SKColor)Blend(iris, .72f, new(110 / 255f, 20 / 255f, 40 / 255f), .3f),
            [rig.Drawn("irisLight")] = (SKColor)Blend(iris, 1, new(1, 246 / 255f, 170 / 255f), .42f),
        };
    }

    private static SKColorF Shown(SKColorF color) => color.Clamp();

    private static SKColor Tone(SKColor color, Func<float, float> light, float colder, float fuller)
    {
        color.ToHsl(out float hue, out float saturation, out float lightness);
        float toCold = (ColdHue - hue + 540) % 360 - 180;
        float turn = Math.Clamp(colder, -MathF.Abs(toCold), MathF.Abs(toCold)) * MathF.Sign(toCold);
        return SKColor.FromHsl((hue + turn + 360) % 360, MathF.Min(saturation * fuller, 100), 100 * Math.Clamp(light(lightness / 100), 0, 1));
    }

    private static SKColorF Blend(SKColorF color, float strength, SKColorF other, float share) => Shown(new(
        Mix(color.Red * strength, other.Red, share), Mix(color.Green * strength, other.Green, share), Mix(color.Blue * strength, other.Blue, share)));
}
