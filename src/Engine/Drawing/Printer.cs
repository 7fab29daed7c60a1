/*
 * Renders an Artwork at one scale into an image of whole pixels, together with the area of the
 * drawing that this image covers. Print leaves room for edge, shadow and blur, then paints from
 * the bottom up: shadow, paper, and the picture in its own colours or in two tones. Shadow and
 * paper are both stencilled from a single alpha mask, which CutOut draws and widens. Nothing is
 * remembered between calls.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Turns drawings into pixels, and cuts stickers out of them.</summary>
internal static class Printer
{
    /// <summary>
    /// Depth and blur are shares of the drawing's longer side, so a shadow keeps its proportions at
    /// any scale.
    /// </summary>
    private const float ShadowDepth = .04f, ShadowBlur = .032f, ShadowOpacity = .34f;
    private const int FineSide = 240, LargestFine = 700;
    private static readonly byte[] Unchanged = [.. Enumerable.Range(0, 256).Select(static value => (byte)value)];
    private static readonly SKSamplingOptions Finely = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static Print Print(Artwork art, PictureStyle style, float scale)
    {
        float size = Math.Max(art.Box.Width, art.Box.Height);
        // In drawing units. A blur fades out over about 2.5 times its sigma, and 1 / scale adds
        // one pixel for smooth edges. A 100 x 100 sticker at scale 2 gets 100 * (.045 + .04 + .08)
        // + .5 = 17 units, about 34 pixels on each side.
        float margin = size * (style.Edge + (style.Shadow ? ShadowDepth + 2.5f * ShadowBlur : 0) + 2.5f * style.Softness) + 1 / scale;
        var pixels = PixelsAround(art, margin, scale);
        // Converted back from the rounded pixels, not taken from the margin, so that area and
        // image match exactly; whoever places the print relies on it.
        var area = new SKRect(pixels.Left / scale + art.Box.Left, pixels.Top / scale + art.Box.Top,
            pixels.Right / scale + art.Box.Left, pixels.Bottom / scale + art.Box.Top);

        var image = PixelBlock.Draw(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul), canvas =>
        {
            // Must come before the picture, which covers the middle of the paper. A silhouette
            // ends here, as its filled outline is all that it shows.
            if (style.Edge > 0 || style.Shadow || style.IsSilhouette) DrawSticker(art, canvas, area, pixels.Size, style, scale, size);
            if (style.Tones is { } tones) DrawInTones(art, canvas, area, scale, tones);
            else if (!style.IsSilhouette) Draw(art, canvas, area, scale);
        });
        return new Print(image, area, scale) { IsPart = art.IsPart };
    }

    /// <summary>The paper and the shadow below the picture itself.</summary>
    private static void DrawSticker(Artwork art, SKCanvas canvas, SKRect area, SKSizeI pixels, PictureStyle style, float scale, float size)
    {
        // Holds only opacity, so the colour of the paint that draws it fills the shape.
        using var cut = CutOut(art, area, pixels, scale, size * style.Edge);
        if (style.Shadow) DrawShadow(canvas, cut, size * scale);
        using var softness = style.Softness > 0 ? SKImageFilter.CreateBlur(size * scale * style.Softness, size * scale * style.Softness) : null;
        using var paper = new SKPaint { Color = style.EdgeColor ?? Palette.Paper, ImageFilter = softness };
        if (style.Edge > 0 || style.IsSilhouette) canvas.DrawImage(cut, 0, 0, SKSamplingOptions.Default, paper);
    }

    /// <summary>Whole pixels counted from the box's corner, so that a box on whole pixels stays sharp.</summary>
    private static SKRectI PixelsAround(Artwork art, float margin, float scale) => new(
        (int)MathF.Floor((art.Reach.Left - art.Box.Left - margin) * scale), (int)MathF.Floor((art.Reach.Top - art.Box.Top - margin) * scale),
        (int)MathF.Ceiling((art.Reach.Right - art.Box.Left + margin) * scale), (int)MathF.Ceiling((art.Reach.Bottom - art.Box.Top + margin) * scale));

    private static void Draw(Artwork art, SKCanvas canvas, SKRect area, float scale)
    {
        canvas.Save();
        canvas.Scale(scale);
        // Follows the scaling, so it counts in drawing units: a point p lands on (p - corner of
        // the area) * scale.
        canvas.Translate(-area.Left, -area.Top);
        art.Draw(canvas);
        canvas.Restore();
    }

    private static void DrawInTones(Artwork art, SKCanvas canvas, SKRect area, float scale, (SKColor Dark, SKColor Light) tones)
    {
        // Puts the brightness into red, green and blue alike and leaves opacity alone, so the
        // three tables of the ink all look up the same value.
        using var grey = SKColorFilter.CreateColorMatrix([.3f, .59f, .11f, 0, 0, .3f, .59f, .11f, 0, 0, .3f, .59f, .11f, 0, 0, 0, 0, 0, 1, 0]);
        using var ink = SKColorFilter.CreateTable(Unchanged, Tone(tones.Dark.Red, tones.Light.Red), Tone(tones.Dark.Green, tones.Light.Green), Tone(tones.Dark.Blue, tones.Light.Blue));
        // The inner filter, grey, runs first.
        using var filter = SKColorFilter.CreateCompose(ink, grey);
        using var paint = new SKPaint { ColorFilter = filter };
        // The layer gathers the whole drawing before the filter runs, so overlapping translucent
        // shapes mix in their own colours first.
        canvas.SaveLayer(paint);
        Draw(art, canvas, area, scale);
        canvas.Restore();
    }

    /// <summary>What each brightness becomes: all that is dark gets the dark tone, and the middle stays calm.</summary>
    private static byte[] Tone(byte dark, byte light)
    {
        // Brightness up to 63 of 255 gives the dark tone, 128 lies only about 16% of the way to
        // the light one, and 255 reaches it.
        const float Darkest = .25f, Contrast = 1.7f;
        var tone = new byte[256];
        for (int i = 0; i < tone.Length; i++)
            tone[i] = (byte)float.Lerp(dark, light, MathF.Pow(Math.Max(0, i / 255f - Darkest) / (1 - Darkest), Contrast));
        return tone;
    }

    /// <summary>The widened silhouette, finer than the print while that is small: the eye sees every step in a white edge.</summary>
    private static SKImage CutOut(Artwork art, SKRect area, SKSizeI pixels, float scale, float edge)
    {
        int side = Math.Max(pixels.Width, pixels.Height);
        // Whole-number division: a side of 50 pixels gives 4, 80 gives 3, and 120 to 700 give 2.
        // Larger masks are not refined, which limits the work.
        int fineness = side > LargestFine ? 1 : Math.Clamp(FineSide / side, 2, 4);
        using var mask = new SKBitmap(new SKImageInfo(pixels.Width * fineness, pixels.Height * fineness, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(mask))
            Draw(art, canvas, area, scale * fineness);
        // Rows of the bitmap may be padded, while the array has none; hence the copy row by row,
        // and the mask's width as row length below.
        var opacity = new byte[mask.Width * mask.Height];
        var rows = mask.GetPixelSpan();
        for (int y = 0; y < mask.Height; y++)
            rows.Slice(y * mask.RowBytes, mask.Width).CopyTo(opacity.AsSpan(y * mask.Width));
        // The edge arrives in drawing units and is widened in the mask's finer pixels: 4.5 units
        // at scale 2 and fineness 2 are 18.
        if (edge > 0)
            Silhouette.Grow(opacity, mask.Width, mask.Height, edge * scale * fineness);
        var fine = SKImage.FromPixelCopy(mask.Info, opacity, mask.Width);
        // Handed to the caller undisposed; the finer mask below is only an intermediate and goes
        // after shrinking.
        if (fineness == 1)
            return fine;
        using (fine)
        using (var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Alpha8)))
        {
            // Mipmaps matter here: at a fourth of the size, linear filtering alone would skip
            // pixels of the mask.
            surface.Canvas.DrawImage(fine, SKRect.Create(pixels.Width, pixels.Height), Finely);
            return surface.Snapshot();
        }
    }

    private static void DrawShadow(SKCanvas canvas, SKImage cut, float size)
    {
        // Size is in pixels here, unlike in Print.
        using var blur = SKImageFilter.CreateBlur(size * ShadowBlur, size * ShadowBlur);
        using var shadow = new SKPaint { Color = Palette.Ink.WithAlpha((byte)(255 * ShadowOpacity)), ImageFilter = blur };
        canvas.DrawImage(cut, 0, size * ShadowDepth, SKSamplingOptions.Default, shadow);
    }
}
