using SkiaSharp;

namespace Engine;

/// <summary>One picture in as many turned-over views as it needs, side by side, so that all particles of a kind are drawn in one go.</summary>
internal sealed class ParticleSheet
{
    private const int Turns = 16;

    private ParticleSheet(SKImage image, SKRect[] views, float length) => (Image, Views, Length) = (image, views, length);

    public SKImage Image { get; }
    public SKRect[] Views { get; }

    /// <summary>How long the picture's longer side is in the sheet, in pixels.</summary>
    public float Length { get; }

    /// <param name="pixels">Length of the particle's side on the screen.</param>
    public static ParticleSheet Of(Picture picture, PictureStyle style, bool flutters, float pixels)
    {
        float longest = MathF.Max(picture.Size.Width, picture.Size.Height);
        var print = picture.PrintsOf(style).At(pixels / longest, mustFit: true, Haste.None);
        var area = print.Image.Info.Rect;
        int turns = flutters ? Turns : 1, side = Math.Max(area.Width, area.Height) + 2;
        using var surface = SKSurface.Create(new SKImageInfo(side * turns, side));
        using var paint = new SKPaint { IsAntialias = true };
        var views = new SKRect[turns];
        for (int i = 0; i < turns; i++)
        {
            views[i] = SKRect.Create(i * side, 0, side, side);
            Draw(surface.Canvas, print.Image, views[i], 360f * i / turns, paint);
        }
        return new(surface.Snapshot(), views, longest * print.Scale);
    }

    private static void Draw(SKCanvas canvas, SKImage image, SKRect view, float degrees, SKPaint paint)
    {
        // Seen from the edge paper is still a line; its back lies in the shade.
        float width = MathF.Cos(degrees * MathF.PI / 180);
        bool isBack = width < 0;
        width = MathF.Max(.12f, MathF.Abs(width));
        paint.ColorFilter = isBack ? SKColorFilter.CreateBlendMode(new SKColor(0xFFEDCBBE), SKBlendMode.Modulate) : null;
        canvas.Save();
        canvas.Translate(view.MidX, view.MidY);
        canvas.Scale(width, 1);
        canvas.DrawImage(image, -image.Width / 2f, -image.Height / 2f, new SKSamplingOptions(SKFilterMode.Linear), paint);
        canvas.Restore();
    }
}
