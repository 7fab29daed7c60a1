using SkiaSharp;

namespace Engine;

/// <summary>Something drawn, at any scale. The box is what fills the place given to it; the reach is all that it covers.</summary>
internal sealed record Artwork(SKRect Box, SKRect Reach, Action<SKCanvas> Draw)
{
    /// <summary>Finds out by a quick small drawing how far the art really reaches, up to one box beyond its own.</summary>
    public static Artwork Measured(SKRect box, Action<SKCanvas> draw)
    {
        const int Pixels = 192;
        float scale = Pixels / (3 * Math.Max(box.Width, box.Height));
        var corner = new SKPoint(box.MidX - Pixels / scale / 2, box.MidY - Pixels / scale / 2);
        using var bitmap = new SKBitmap(new SKImageInfo(Pixels, Pixels, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(scale);
            canvas.Translate(-corner.X, -corner.Y);
            draw(canvas);
        }
        var ink = Silhouette.Bounds(bitmap.GetPixelSpan(), bitmap.RowBytes, Pixels, Pixels);
        if (ink.IsEmpty)
            return new Artwork(box, box, draw);
        ink.Inflate(1, 1);
        return new Artwork(box, new SKRect(ink.Left / scale + corner.X, ink.Top / scale + corner.Y, ink.Right / scale + corner.X, ink.Bottom / scale + corner.Y), draw);
    }
}
