/*
 * Keeps a node's look as an image, made once at construction, and redraws it relative to another
 * node under the painter's current opacity. It owns the Aside it was given: Dispose frees that
 * too.
 */
using SkiaSharp;

namespace Engine;

/// <summary>How a node looked at some moment, drawn wherever another node stands.</summary>
internal sealed class Keepsake(Aside drawn, SKMatrix place) : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKImage picture = drawn.ToImage();
    private readonly SKMatrix back = place.Invert();
    private readonly SKPaint paint = new();

    public void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        // Undoes the old place, so that the canvas' own matrix alone decides where the picture
        // lands.
        canvas.Concat(back);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(painter.Opacity, 0, 1)));
        canvas.DrawImage(picture, 0, 0, Smooth, paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        picture.Dispose();
        drawn.Dispose();
        paint.Dispose();
    }
}
