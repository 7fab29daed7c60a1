using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>A picture that was taken in the game, with round corners.</summary>
public sealed class Photo(float radius) : Component, IPrinted
{
    private readonly SKRoundRect frame = new();
    private SKImage? image;
    private bool isWhole;

    /// <summary>It fills its place; what sticks out is cut off. The pixels are copied; the caller keeps the bitmap.</summary>
    /// <param name="isWhole">Nothing is cut off; its place may have room left at the sides.</param>
    public void Show(SKBitmap picture, bool isWhole = false)
    {
        this.isWhole = isWhole;
        image?.Dispose();
        image = SKImage.FromBitmap(picture);
    }

    public void Draw(Painter painter)
    {
        if (image is null) return;
        var size = new SKSize(image.Width, image.Height);
        var area = isWhole ? painter.Area.AspectFit(size) : painter.Area;
        frame.SetRect(area, radius, radius);
        painter.Clip(frame);
        painter.Draw(image, area.AspectFill(size));
        painter.Unclip();
    }

    protected override void OnDestroy() => image?.Dispose();
}
