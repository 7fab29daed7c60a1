using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// One light on a glass ball. The ball shows what a wet surface reflects for every way that it can face:
/// its middle faces the viewer, its rim stands upright. Measures are shares of its radius, angles clockwise from the right.
/// </summary>
/// <param name="Is">A word for whoever edits the list.</param>
/// <param name="Spot">An oval: middle x and y, half its width and height.</param>
/// <param name="Arc">A curved strip round the middle: distance, first angle, angle covered.</param>
/// <param name="Tint">0 white, 1 the slime's own light colour, more is deeper.</param>
public sealed record GlassLight(string Is, float[]? Spot = null, float[]? Arc = null, float Width = 0, float Opacity = 1, float Blur = 0, float Tint = 0)
{
    private const int Side = 256;

    /// <param name="own">The slime's own light colour.</param>
    public static SKImage PaintBall(IEnumerable<GlassLight> lights, SKColorF own)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Black);
        canvas.Translate(Side / 2f, Side / 2f);
        canvas.Scale(Side / 2f);
        foreach (var light in lights) light.Paint(canvas, own);
        return surface.Snapshot();
    }

    private void Paint(SKCanvas canvas, SKColorF own)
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
