using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>
/// Paints a road unrolled, from left to right. What depends on the light or on what is above asks for the direction in
/// which the road really runs at that place.
/// </summary>
internal sealed class RoadStrip(SKCanvas canvas, Spline road)
{
    private const float Step = 12;

    // From above, a little from the left.
    private static readonly Vector2 ToLight = new(-.5f, .87f);

    public float Length { get; } = road.Length;

    /// <summary>How much the left side of the road faces the light, -1 to 1.</summary>
    public float LightAt(float distance) => Vector2.Dot(LeftAt(distance), ToLight);

    /// <summary>How far a shift on the sheet goes towards the road's left side.</summary>
    public float Across(float distance, Vector2 shift) => Vector2.Dot(LeftAt(distance), shift);

    /// <param name="from">Distance from the road's beginning.</param>
    /// <param name="aside">Towards the left of the road.</param>
    public void Line(float from, float to, float width, SKColor color, Func<float, float>? aside = null, float blur = 0)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(Place(from, aside));
        for (float at = from + Step; at < to; at += Step) path.LineTo(Place(at, aside));
        path.LineTo(Place(to, aside));
        using var line = path.Detach();
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, MaskFilter = soft,
        };
        canvas.DrawPath(line, paint);
    }

    public void Dot(float at, float aside, float radius, SKColor color, float ring = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, Style = ring > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill, StrokeWidth = ring };
        canvas.DrawCircle(at - Length / 2, -aside, radius, paint);
    }

    /// <summary>A short stroke that lies as it fell.</summary>
    public void Sprinkle(float at, float aside, float angle, SKColor color)
    {
        var (sin, cos) = MathF.SinCos(angle);
        using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round };
        float x = at - Length / 2;
        canvas.DrawLine(x - 4 * cos, -aside - 4 * sin, x + 4 * cos, -aside + 4 * sin, paint);
    }

    private SKPoint Place(float at, Func<float, float>? aside) => new(at - Length / 2, aside is null ? 0 : -aside(at));

    private Vector2 LeftAt(float distance)
    {
        road.TryEvaluate(distance / Length, out _, out var tangent);
        return Vector2.Normalize(new(-tangent.Y, tangent.X));
    }
}
