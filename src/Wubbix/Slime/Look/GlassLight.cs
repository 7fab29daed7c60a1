using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>One light on a <see cref="GlassBall"/>. Measures are shares of its radius, angles clockwise from the right.</summary>
/// <param name="Is">A word for whoever edits the list.</param>
/// <param name="Spot">An oval: middle x and y, half its width and height.</param>
/// <param name="Arc">A curved strip round the middle: distance, first angle, angle covered.</param>
public sealed record GlassLight(string Is, float[]? Spot = null, float[]? Arc = null, float Width = 0, float Opacity = 1, float Blur = 0, string Colour = "#FFFFFF")
{
    /// <summary>A highlight rather than the room around.</summary>
    public bool IsHighlight => Arc != null;

    /// <param name="dullness">0 on a wet surface; more blurs what is reflected.</param>
    public void Paint(SKCanvas canvas, float dullness)
    {
        float softness = Blur + .12f * dullness;
        SKColorF colour = SKColor.Parse(Colour);
        using var blur = softness > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness) : null;
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, StrokeCap = SKStrokeCap.Round, StrokeWidth = Width };
        paint.ColorF = colour.WithAlpha(Opacity * (1 - .6f * dullness));
        if (Spot is [var x, var y, var halfWidth, var halfHeight])
            canvas.DrawOval(x, y, halfWidth, halfHeight, paint);
        if (Arc is [var distance, var from, var angle])
        {
            paint.IsStroke = true;
            canvas.DrawArc(new SKRect(-distance, -distance, distance, distance), from, angle, false, paint);
        }
    }
}
