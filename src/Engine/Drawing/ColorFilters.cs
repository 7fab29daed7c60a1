using SkiaSharp;

namespace Engine;

/// <summary>Filters that tint or grey a picture, made once for each look.</summary>
internal sealed class ColorFilters
{
    private const int GreySteps = 64;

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
        return filters[key] = Make(tint, key.Item2 / (float)GreySteps);
    }

    private static SKColorFilter Make(SKColor tint, float grey)
    {
        const float Red = .299f, Green = .587f, Blue = .114f;
        float r = tint.Red / 255f, g = tint.Green / 255f, b = tint.Blue / 255f, keep = 1 - grey;
        return SKColorFilter.CreateColorMatrix(
        [
            r * (keep + grey * Red), r * grey * Green, r * grey * Blue, 0, 0,
            g * grey * Red, g * (keep + grey * Green), g * grey * Blue, 0, 0,
            b * grey * Red, b * grey * Green, b * (keep + grey * Blue), 0, 0,
            0, 0, 0, 1, 0,
        ]);
    }
}
