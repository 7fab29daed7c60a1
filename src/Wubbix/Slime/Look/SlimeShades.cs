using SkiaSharp;
using Wubbix.Util;

namespace Wubbix.Slime;

/// <summary>What light makes of a slime's colour, from full light down to deep shadow: colder and fuller, never grey.</summary>
public sealed class SlimeShades
{
    private const int Steps = 256;
    private const float Depth = 1.15f;

    // Blue-violet: shadows turn towards it on the shorter way round.
    private const float ColdHue = .7f;

    private readonly SKColor[] factors = new SKColor[Steps];

    /// <param name="colour">The material's own, in full light.</param>
    public SlimeShades(SKColorF colour)
    {
        var deep = InShadow(colour);
        for (int i = 0; i < Steps; i++)
        {
            float shadow = Depth * (1 - i / (Steps - 1f));
            factors[i] = (SKColor)new SKColorF(
                Factor(colour.Red, deep.Red, shadow), Factor(colour.Green, deep.Green, shadow), Factor(colour.Blue, deep.Blue, shadow));
        }
    }

    /// <summary>What to multiply the material's colour with; 1 is full light.</summary>
    public SKColor this[float light] => factors[(int)(Math.Clamp(light, 0, 1) * (Steps - 1))];

    private static SKColorF InShadow(SKColorF colour)
    {
        var hsv = GameUtils.GetVector3ColorHSV(colour);
        float toCold = ColdHue - hsv.X;
        if (toCold < -.5f) toCold += 1;
        if (toCold > .5f) toCold -= 1;
        float hue = GameUtils.Mod(hsv.X + .06f * Math.Clamp(toCold / .15f, -1, 1), 1);
        // Grey stays grey.
        float saturation = hsv.Y + .8f * (1 - hsv.Y) * MathF.Min(3 * hsv.Y, 1);
        return SKColorF.FromHsv(hue * 360, saturation * 100, hsv.Z * 64);
    }

    private static float Factor(float light, float dark, float shadow) =>
        MathF.Pow(Math.Clamp(dark / MathF.Max(light, .01f), .02f, 1), shadow);
}
