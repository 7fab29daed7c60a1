/*
 * Looks up a picture by name and wraps it as an Artwork whose Draw repeats it from memory, so the
 * asset is read just once per call of Read. The two readers throw on content they can't use; Read
 * catches that, logs a warning and returns the placeholder, as it does for a missing picture.
 */
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>Reads drawings and photographs; what can't be read shows as a box that nobody overlooks.</summary>
internal static class ArtReader
{
    private static readonly string[] Endings = [".svg", ".png", ".jpg"];

    public static Artwork Read(AssetFolder assets, string name)
    {
        // The order of Endings decides: with both an .svg and a .png of one name, the .svg wins.
        string? path = Endings.Select(ending => $"art/{name}{ending}").FirstOrDefault(assets.Has);
        if (path == null)
        {
            Log.Warning($"The picture art/{name} is missing; a box stands for it.");
            return Placeholder;
        }
        try
        {
            return path.EndsWith(".svg", StringComparison.Ordinal) ? ReadDrawing(assets, path) : ReadPhotograph(assets, path);
        }
        catch (Exception e)
        {
            Log.Warning($"The picture {path} can't be read; a box stands for it. {e.Message}");
            return Placeholder;
        }
    }

    /// <summary>
    /// Built once and shared by all failed reads.
    /// </summary>
    private static Artwork Placeholder { get; } = new(SKRect.Create(100, 100), SKRect.Create(100, 100), canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Rose };
        canvas.DrawRoundRect(SKRect.Create(8, 8, 84, 84), 14, 14, paint);
        paint.Color = Palette.DeepPlum;
        paint.StrokeWidth = 8;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawLine(30, 30, 70, 70, paint);
        canvas.DrawLine(70, 30, 30, 70, paint);
    });

    private static Artwork ReadDrawing(AssetFolder assets, string path)
    {
        using var file = assets.Open(path);
        var drawing = SKSvg.CreateFromStream(file).Picture ?? throw new InvalidDataException("It holds no drawing.");
        // Artwork.Measured divides by the larger side, so a box without size must not get there.
        if (drawing.CullRect.IsEmpty)
            throw new InvalidDataException("It has no size.");
        // The picture isn't disposed here, because the Artwork draws it again whenever it is asked
        // to.
        return Artwork.Measured(drawing.CullRect, canvas => canvas.DrawPicture(drawing));
    }

    private static Artwork ReadPhotograph(AssetFolder assets, string path)
    {
        using var encoded = SKData.CreateCopy(assets.ReadBytes(path));
        using var lazy = SKImage.FromEncodedData(encoded) ?? throw new InvalidDataException("It holds no picture.");
        // Decodes the pixels now, so the image outlives the encoded data, which is disposed on
        // return.
        var image = lazy.ToRasterImage(true);
        var box = SKRect.Create(image.Width, image.Height);
        // A photograph covers just its own rectangle, so the box is also the reach and nothing
        // needs measuring.
        return new Artwork(box, box, canvas => canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
    }
}
