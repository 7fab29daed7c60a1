using SkiaSharp;

namespace Engine;

/// <summary>
/// A blurred outline, kept as a small picture: blurring anew in every frame would be too much work. When the outline bends
/// the picture is stretched along, which nobody sees in something so soft.
/// </summary>
internal sealed class SoftPrint
{
    // Pixels for each standard deviation of the blur.
    private const float Fineness = 3;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKImage image;
    private readonly SKPaint paint = new();
    private readonly float margin;

    /// <param name="ink">In its full colour. A mask that is coloured later would take the processor ten times as long to enlarge.</param>
    public SoftPrint(SKPath outline, SKPaint ink, float blur)
    {
        float scale = Fineness / blur;
        margin = ink.StrokeWidth / 2 + 3 * blur;
        var area = SKRect.Inflate(outline.Bounds, margin, margin);
        int width = (int)MathF.Ceiling(area.Width * scale), height = (int)MathF.Ceiling(area.Height * scale);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(width / area.Width, height / area.Height);
        surface.Canvas.Translate(-area.Left, -area.Top);
        using var soft = ink.Clone();
        soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        surface.Canvas.DrawPath(outline, soft);
        image = surface.Snapshot();
    }

    public void Draw(SKCanvas canvas, SKPath outline, byte alpha)
    {
        paint.Color = SKColors.White.WithAlpha(alpha);
        canvas.DrawImage(image, SKRect.Inflate(outline.Bounds, margin, margin), Smooth, paint);
    }
}
