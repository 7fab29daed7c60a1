using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// What light makes of a slime's colour, from deep shadow to full light: colder and fuller, then warmer and paler, never grey.
/// The tones are laid over the texture with <see cref="SKBlendMode.Overlay"/>, which can brighten it too.
/// </summary>
public sealed class SlimeShades
{
    private const int Steps = 256;

    // Light is eased between these two, so that strong light still shows forms.
    private const float Darkest = -.35f, Brightest = 1.35f, Contrast = 2.1f;

    // Cold shadows turn towards it on the shorter way round, warm colours lose less of their light: yellow becomes orange, not brown.
    private const float Violet = .72f, Orange = .125f;

    // The tone that leaves the texture as it is.
    private const float Unchanged = .5f;

    private readonly SKColor[] tones = new SKColor[Steps];

    /// <param name="colour">The texture's average: what is seen at light .75.</param>
    /// <param name="dye">Laid over all of it, lit and dark.</param>
    /// <param name="isClear">For a texture that can be seen through: it can only be darkened, with <see cref="SKBlendMode.Modulate"/>.</param>
    /// <param name="highlights">How strongly light brightens what it falls on.</param>
    public SlimeShades(IReadOnlyList<LightStop> stops, SKColorF colour, SKColorF dye, bool isClear = false, float highlights = 1)
    {
        for (int i = 0; i < Steps; i++)
        {
            var lit = Lit(colour, StopAt(stops, Ease(Darkest + (Brightest - Darkest) * i / (Steps - 1))));
            tones[i] = (SKColor)new SKColorF(Tone(colour.Red, dye.Red * lit.Red), Tone(colour.Green, dye.Green * lit.Green), Tone(colour.Blue, dye.Blue * lit.Blue));
        }

        float Tone(float own, float wanted)
        {
            if (isClear) return Darkening(own, wanted);
            float tone = Overlaying(own, wanted);
            return tone <= Unchanged ? tone : Unchanged + highlights * (tone - Unchanged);
        }
    }

    /// <summary>The tone for a strength of light; 0 is deep shadow, 1 full light, and there is a little beyond.</summary>
    public SKColor this[float light] => tones[(int)(Math.Clamp((light - Darkest) / (Brightest - Darkest), 0, 1) * (Steps - 1))];

    private static float Ease(float light) => .5f + .5f * MathF.Tanh(Contrast * (light - .5f)) / MathF.Tanh(Contrast * (Brightest - .5f));

    private static LightStop StopAt(IReadOnlyList<LightStop> stops, float light)
    {
        int next = 1;
        while (next < stops.Count - 1 && stops[next].Light < light) next++;
        var (a, b) = (stops[next - 1], stops[next]);
        float share = Math.Clamp((light - a.Light) / (b.Light - a.Light), 0, 1);
        return new(light, float.Lerp(a.Hue, b.Hue, share), float.Lerp(a.Saturation, b.Saturation, share), float.Lerp(a.Value, b.Value, share));
    }

    private static SKColorF Lit(SKColorF colour, LightStop stop)
    {
        var hsv = GameUtils.GetVector3ColorHSV(colour);
        float toViolet = Violet - hsv.X;
        if (toViolet < -.5f) toViolet += 1;
        if (toViolet > .5f) toViolet -= 1;
        float hue = GameUtils.Mod(hsv.X + stop.Hue * Math.Clamp(toViolet / .1f, -1, 1), 1);
        float saturation = hsv.Y + stop.Saturation * hsv.Y * (stop.Saturation > 0 ? 1 - hsv.Y : 1);
        float value = stop.Value;
        if (value < 1) value += (1 - value) * Softness(hsv.X, hsv.Y);
        return SKColorF.FromHsv(hue * 360, saturation * 100, MathF.Min(hsv.Z * value, 1) * 100);
    }

    /// <summary>Pale slimes have pale shadows, and yellow ones bright ones.</summary>
    private static float Softness(float hue, float saturation) =>
        .8f * MathF.Pow(1 - saturation, 4) + .5f * MathF.Max(0, 1 - MathF.Abs(hue - Orange) / .1f);

    /// <summary>What turns one channel of the texture into the wanted one when it is overlaid.</summary>
    private static float Overlaying(float own, float wanted)
    {
        own = Math.Clamp(own, .01f, .99f);
        return wanted <= own ? wanted / (2 * own) : 1 - (1 - wanted) / (2 - 2 * own);
    }

    private static float Darkening(float own, float wanted) => MathF.Min(wanted / MathF.Max(own, .01f), 1);
}
