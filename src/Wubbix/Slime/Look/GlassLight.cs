using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>One light on a <see cref="GlassBall"/>. Measures are shares of its radius, angles clockwise from the right.</summary>
/// <param name="Is">A word for whoever edits the list.</param>
/// <param name="Spot">An oval: middle x and y, half its width and height.</param>
/// <param name="Arc">A curved strip round the middle: distance, first angle, angle covered.</param>
/// <param name="Tint">0 white, 1 the slime's own light colour, more is deeper.</param>
public sealed record GlassLight(string Is, float[]? Spot = null, float[]? Arc = null, float Width = 0, float Opacity = 1, float Blur = 0, float Tint = 0)
{
    /// <param name="own">The slime's own light colour.</param>
    public void Paint(SKCanvas canvas, SKColorF own)
    {
        using var blur = Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur) : null;
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, StrokeCap = SKStrokeCap.Round, StrokeWidth = Width };
        paint.ColorF = new SKColorF(Toned(own.Red), Toned(own.Green), Toned(own.Blue), Opacity);
        if (Spot is [var x, var y, var halfWidth, var halfHeight])
            canvas.DrawOval(x, y, halfWidth, halfHeight, paint);
        if (Arc is [var distance, var from, var angle])
        {
            paint.IsStroke = true;
            canvas.DrawArc(new SKRect(-distance, -distance, distance, distance), from, angle, false, paint);
        }
    }

    private float Toned(float channel) => MathF.Pow(channel, Tint);
}
