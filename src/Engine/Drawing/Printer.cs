using SkiaSharp;

namespace Engine;

/// <summary>Turns drawings into pixels, and cuts stickers out of them.</summary>
internal static class Printer
{
    private const float ShadowDepth = .04f, ShadowBlur = .032f, ShadowOpacity = .34f;

    public static Print Print(Artwork art, PictureStyle style, float scale)
    {
        float size = Math.Max(art.Box.Width, art.Box.Height);
        float margin = size * (style.Edge + (style.Shadow ? ShadowDepth + 2.5f * ShadowBlur : 0)) + 1 / scale;
        var pixels = PixelsAround(art, margin, scale);
        var area = new SKRect(pixels.Left / scale + art.Box.Left, pixels.Top / scale + art.Box.Top,
            pixels.Right / scale + art.Box.Left, pixels.Bottom / scale + art.Box.Top);

        using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Draw(art, surface.Canvas, area, scale);
        if (style == PictureStyle.Plain)
            return new Print(surface.Snapshot(), area, scale);

        using var drawing = surface.Snapshot();
        using var cut = CutOut(drawing, size * style.Edge * scale);
        surface.Canvas.Clear();
        if (style.Shadow)
            DrawShadow(surface.Canvas, cut, size * scale);
        using var paper = new SKPaint { Color = Palette.Paper };
        if (style.Edge > 0)
            surface.Canvas.DrawImage(cut, 0, 0, SKSamplingOptions.Default, paper);
        surface.Canvas.DrawImage(drawing, 0, 0, SKSamplingOptions.Default);
        return new Print(surface.Snapshot(), area, scale);
    }

    /// <summary>Whole pixels counted from the box's corner, so that a box on whole pixels stays sharp.</summary>
    private static SKRectI PixelsAround(Artwork art, float margin, float scale) => new(
        (int)MathF.Floor((art.Reach.Left - art.Box.Left - margin) * scale), (int)MathF.Floor((art.Reach.Top - art.Box.Top - margin) * scale),
        (int)MathF.Ceiling((art.Reach.Right - art.Box.Left + margin) * scale), (int)MathF.Ceiling((art.Reach.Bottom - art.Box.Top + margin) * scale));

    private static void Draw(Artwork art, SKCanvas canvas, SKRect area, float scale)
    {
        canvas.Save();
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        art.Draw(canvas);
        canvas.Restore();
    }

    private static SKImage CutOut(SKImage drawing, float edge)
    {
        using var mask = new SKBitmap(new SKImageInfo(drawing.Width, drawing.Height, SKColorType.Alpha8));
        var opacity = new byte[drawing.Width * drawing.Height];
        drawing.ReadPixels(mask.Info, mask.GetPixels(), mask.RowBytes);
        var pixels = mask.GetPixelSpan();
        for (int y = 0; y < mask.Height; y++)
            pixels.Slice(y * mask.RowBytes, mask.Width).CopyTo(opacity.AsSpan(y * mask.Width));
        if (edge > 0)
            Silhouette.Grow(opacity, mask.Width, mask.Height, edge);
        return SKImage.FromPixelCopy(mask.Info, opacity, mask.Width);
    }

    private static void DrawShadow(SKCanvas canvas, SKImage cut, float size)
    {
        using var blur = SKImageFilter.CreateBlur(size * ShadowBlur, size * ShadowBlur);
        using var shadow = new SKPaint { Color = Palette.Ink.WithAlpha((byte)(255 * ShadowOpacity)), ImageFilter = blur };
        canvas.DrawImage(cut, 0, size * ShadowDepth, SKSamplingOptions.Default, shadow);
    }
}
