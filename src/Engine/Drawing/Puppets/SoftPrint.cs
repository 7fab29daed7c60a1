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
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKImage image;
    private readonly float margin;

    public SoftPrint(SKPath outline, SKPaint ink, float blur)
    {
        float scale = Fineness / blur;
        margin = ink.StrokeWidth / 2 + 3 * blur;
        var area = SKRect.Inflate(outline.Bounds, margin, margin);
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale), SKColorType.Alpha8));
        surface.Canvas.Scale(surface.Canvas.DeviceClipBounds.Width / area.Width, surface.Canvas.DeviceClipBounds.Height / area.Height);
        surface.Canvas.Translate(-area.Left, -area.Top);
        using var soft = ink.Clone();
        soft.Color = SKColors.Black;
        soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        surface.Canvas.DrawPath(outline, soft);
        image = surface.Snapshot();
    }

    public void Draw(SKCanvas canvas, SKPath outline, SKPaint ink) =>
        canvas.DrawImage(image, SKRect.Inflate(outline.Bounds, margin, margin), Smooth, ink);
}
