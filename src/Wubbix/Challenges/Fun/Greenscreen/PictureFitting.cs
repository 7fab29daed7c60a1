using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>Makes a skin for the slime of any picture.</summary>
public static class PictureFitting
{
    public static readonly FileType FileType = new("Pictures", "png", "jpg", "jpeg", "webp", "gif", "bmp");

    private const int LargestSide = 1024;

    // Of memory; larger ones are no photos.
    private const long MostPixels = 200_000_000;

    // A little wider than the screen, so that the edges stay out of sight.
    private const float Margin = 1.05f;
    private const float PictureShare = .6f;

    private static readonly SKSamplingOptions Trilinear = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>The picture as it is meant to be seen, turned and shrunk; none when it can't be read.</summary>
    public static SKBitmap? Read(string path)
    {
        using var data = SKData.Create(path);
        if (data is null) return null;
        using var image = SKImage.FromEncodedData(data);
        if (image is null || (long)image.Width * image.Height > MostPixels) return null;
        float scale = MathF.Min(1, (float)LargestSide / Math.Max(image.Width, image.Height));
        var picture = new SKBitmap(Math.Max(1, (int)(image.Width * scale)), Math.Max(1, (int)(image.Height * scale)), SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.White);
        canvas.DrawImage(image, new SKRect(0, 0, picture.Width, picture.Height), Trilinear);
        return picture;
    }

    /// <summary>A tall picture gets sides, so that all of it can be seen on the screen.</summary>
    /// <param name="screenShape">Its width for a height of 1.</param>
    public static SKBitmap Widen(SKBitmap picture, float screenShape)
    {
        int width = Math.Min(picture.Height, (int)(picture.Width / (screenShape * Margin)));
        if (width <= picture.Width) return picture;
        var wide = new SKBitmap(width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(wide);
        using var image = SKImage.FromBitmap(picture);
        // The sides mirror the picture, and nobody sees where it ends.
        using var mirrored = image.ToShader(SKShaderTileMode.Mirror, SKShaderTileMode.Clamp, SKSamplingOptions.Default, SKMatrix.CreateTranslation((width - picture.Width) / 2, 0));
        using var paint = new SKPaint { Shader = mirrored };
        canvas.DrawPaint(paint);
        return wide;
    }

    /// <summary>The middle of the picture lies on the skin, which shines through.</summary>
    public static SKBitmap LayOver(SKBitmap skin, SKBitmap picture)
    {
        var worn = skin.Copy(SKColorType.Rgba8888);
        using var cropped = TextureScaler.CropAndScale(picture, skin.Width, skin.Height);
        using var canvas = new SKCanvas(worn);
        using var paint = new SKPaint { ColorF = new SKColorF(0, 0, 0, PictureShare) };
        canvas.DrawBitmap(cropped, 0, 0, SKSamplingOptions.Default, paint);
        return worn;
    }
}
