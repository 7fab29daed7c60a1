using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What light makes of a slime's colour, from full light down to deep shadow: colder and fuller, never grey.</summary>
public sealed class SlimeShades
{
    private const int Steps = 256;
    private const float Depth = 1.35f;

    // Blue-violet: shadows turn towards it on the shorter way round.
    private const float ColdHue = .7f;

    private readonly SKColor[] factors = new SKColor[Steps];

    /// <param name="colour">The texture's own, in full light.</param>
    /// <param name="dye">Laid over all of it, lit and dark.</param>
    public SlimeShades(SKColorF colour, SKColorF dye)
    {
        var deep = InShadow(colour);
        for (int i = 0; i < Steps; i++)
        {
            float shadow = Depth * (1 - i / (Steps - 1f));
            factors[i] = (SKColor)new SKColorF(
                dye.Red * Factor(colour.Red, deep.Red, shadow),
                dye.Green * Factor(colour.Green, deep.Green, shadow),
                dye.Blue * Factor(colour.Blue, deep.Blue, shadow));
        }
    }

    /// <summary>What to multiply the material's colour with; 1 is full light.</summary>
    public SKColor this[float light] => factors[(int)(Math.Clamp(light, 0, 1) * (Steps - 1))];

    private static SKColorF InShadow(SKColorF colour)
    {
        var hsv = GameUtils.GetVector3ColorHSV(colour);
        bool isWhite = hsv.Y < .02f;
        float toCold = ColdHue - hsv.X;
        if (toCold < -.5f) toCold += 1;
        if (toCold > .5f) toCold -= 1;
        float hue = isWhite ? ColdHue : GameUtils.Mod(hsv.X + .05f * Math.Clamp(toCold / .15f, -1, 1), 1);
        float saturation = MathF.Max(hsv.Y + .75f * (1 - hsv.Y) * MathF.Min(4 * hsv.Y, 1), .2f);
        // Pale slimes have pale shadows.
        float value = hsv.Z * (.64f + .22f * (1 - saturation));
        return SKColorF.FromHsv(hue * 360, saturation * 100, value * 100);
    }

    private static float Factor(float light, float dark, float shadow) =>
        MathF.Pow(Math.Clamp(dark / MathF.Max(light, .01f), .02f, 1), shadow);
}
