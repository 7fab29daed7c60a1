using SkiaSharp;

namespace Engine;

/// <summary>Colours from a middle outwards.</summary>
/// <param name="Area">What it fills: the middle and the radius are shares of it.</param>
internal sealed record PuppetGradient(SKPoint Middle, float Radius, float[] Offsets, SKColor[] Colors, SKRect Area)
{
    public SKShader Shade(IReadOnlyDictionary<SKColor, SKColor> dyes) => SKShader.CreateRadialGradient(
        Middle, Radius, [.. Colors.Select(c => dyes.GetValueOrDefault(c.WithAlpha(255), c).WithAlpha(c.Alpha))], Offsets, SKShaderTileMode.Clamp,
        SKMatrix.CreateScaleTranslation(Area.Width, Area.Height, Area.Left, Area.Top));
}
