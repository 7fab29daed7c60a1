using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>A picture that was taken in the game, with round corners.</summary>
public sealed class Photo(float radius) : Component, IDrawn
{
    private static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKRoundRect frame = new();
    private SKImage? image;

    /// <summary>It fills its place; what sticks out is cut off. The pixels are copied; the caller keeps the bitmap.</summary>
    public void Show(SKBitmap picture)
    {
        image?.Dispose();
        image = SKImage.FromBitmap(picture);
    }

    public void Draw(Painter painter)
    {
        if (image is null) return;
        frame.SetRect(painter.Area, radius, radius);
        painter.Canvas.Save();
        painter.Canvas.ClipRoundRect(frame, antialias: true);
        painter.Canvas.DrawImage(image, painter.Area.AspectFill(new SKSize(image.Width, image.Height)), Sampling, painter.Fill(SKColors.White));
        painter.Canvas.Restore();
    }

    protected override void OnDestroy() => image?.Dispose();
}
