using SkiaSharp;

namespace Engine;

/// <summary>How a node looked at some moment, drawn wherever another node stands.</summary>
/// <param name="fades">It is going to: the card draws it aside from the start, so that it needn't learn two ways to draw the same.</param>
internal sealed class Keepsake(SKPicture picture, SKMatrix place, bool fades) : IDisposable
{
    private readonly SKMatrix back = place.Invert();
    private readonly SKPaint paint = new();

    public void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Concat(back);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(painter.Opacity, 0, 1)));
        canvas.DrawPicture(picture, fades || painter.Opacity < 1 ? paint : null);
        canvas.Restore();
    }

    public void Dispose()
    {
        picture.Dispose();
        paint.Dispose();
    }
}
