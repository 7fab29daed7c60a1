using SkiaSharp;

namespace Engine;

/// <summary>Something drawn, at any scale. The box is what fills the place given to it; the reach is all that it covers.</summary>
internal sealed record Artwork(SKRect Box, SKRect Reach, Action<SKCanvas> Draw)
{
    /// <summary>Screen widths of which scenery is printed: some more than is seen, for it may shake and slide.</summary>
    public const float WidestScenery = 1.4f;

    /// <summary>The art goes on beyond its reach.</summary>
    public bool IsPart { get; private init; }

    /// <summary>Scenery runs on for windows of every shape. Of something much wider than this one only the middle is left.</summary>
    /// <param name="scale">Pixels for one unit of the drawing.</param>
    public Artwork NarrowedToScreen(float scale)
    {
        float width = WidestScenery * Stage.Current.Screen.Width / scale;
        if (Reach.Width < 2 * width) return this;
        return this with { Reach = new SKRect(Math.Max(Reach.Left, Box.MidX - width / 2), Reach.Top, Math.Min(Reach.Right, Box.MidX + width / 2), Reach.Bottom), IsPart = true };
    }

    /// <summary>The box as a square of pixels, for whoever can't use the engine's own pictures.</summary>
    public SKBitmap ToBitmap(int size)
    {
        var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var drawn = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(drawn);
        canvas.Scale(size / Box.Width, size / Box.Height);
        canvas.Translate(-Box.Left, -Box.Top);
        Draw(canvas);
        using var pixels = drawn.PeekPixels();
        pixels.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        return bitmap;
    }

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
