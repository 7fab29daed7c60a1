using SkiaSharp;

namespace Engine;

/// <summary>Filters that tint or grey a picture, made once for each look.</summary>
internal sealed class ColorFilters
{
    private const int GreySteps = 64;

    // Grey paper is warm, and pale enough to show that something still waits for its colours.
    private static readonly SKColor Dark = new(0xFF766264), Light = new(0xFFFFFAF3);

    private readonly Dictionary<(uint Tint, int Grey), SKColorFilter> filters = [];

    /// <param name="grey">0 keeps the colours, 1 takes them all.</param>
    public SKColorFilter? For(SKColor tint, float grey)
    {
        var key = ((uint)tint.WithAlpha(255), (int)MathF.Round(Math.Clamp(grey, 0, 1) * GreySteps));
        if (key == (uint.MaxValue, 0))
            return null;
        if (filters.TryGetValue(key, out var filter))
            return filter;
        if (filters.Count > 500)
            filters.Clear();
        // A matrix would cost twice as much.
        return filters[key] = key.Item2 == 0
            ? SKColorFilter.CreateBlendMode(tint.WithAlpha(255), SKBlendMode.Modulate)
            : Make(tint, key.Item2 / (float)GreySteps);
    }

    private static SKColorFilter Make(SKColor tint, float grey)
    {
        const float Red = .299f, Green = .587f, Blue = .114f;
        float keep = 1 - grey;
        return SKColorFilter.CreateColorMatrix(
        [
            .. Row(0, tint.Red, Dark.Red, Light.Red), .. Row(1, tint.Green, Dark.Green, Light.Green), .. Row(2, tint.Blue, Dark.Blue, Light.Blue),
            0, 0, 0, 1, 0,
        ]);

        float[] Row(int channel, byte tinted, byte dark, byte light)
        {
            float strength = tinted / 255f, range = grey * (light - dark) / 255f;
            float[] shares = [range * Red, range * Green, range * Blue, 0, grey * dark / 255f];
            shares[channel] += keep;
            return Array.ConvertAll(shares, share => share * strength);
        }
    }
}
