using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Resizes pictures. What doesn't fit the new shape is cut off evenly on both sides, so nothing is distorted.</summary>
public static class TextureScaler
{
    private static readonly SKSamplingOptions Trilinear = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Resizes the picture itself.</summary>
    public static void Scale(SKBitmap tex, int width, int height, bool flipX, bool flipY, SKSamplingOptions filter)
    {
        using var scaled = Scaled(tex, width, height, flipX, flipY, filter);
        var format = tex.ColorType;
        tex.Reset();
        if (!scaled.CopyTo(tex, format)) throw new InvalidOperationException($"There is no room for a picture of {width} x {height}.");
    }

    public static SKBitmap Scaled(SKBitmap src, int width, int height, bool flipX, bool flipY, SKSamplingOptions filter)
    {
        var scaled = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        float scale = MathF.Max((float)width / src.Width, (float)height / src.Height);
        using var canvas = new SKCanvas(scaled);
        using var picture = SKImage.FromBitmap(src);
        canvas.Clear();
        canvas.Translate(width / 2f, height / 2f);
        canvas.Scale(flipX ? -scale : scale, flipY ? -scale : scale);
        canvas.DrawImage(picture, -src.Width / 2f, -src.Height / 2f, filter);
        return scaled;
    }

    /// <summary>The largest centred part that has the new shape, in the new size.</summary>
    public static SKBitmap CropAndScale(SKBitmap tx, int width, int height) => Scaled(tx, width, height, false, false, Trilinear);

    /// <summary>The picture turned clockwise by a quarter.</summary>
    public static SKBitmap RotateCW(SKBitmap tex)
    {
        var turned = new SKBitmap(new SKImageInfo(tex.Height, tex.Width, tex.ColorType, tex.AlphaType));
        using var canvas = new SKCanvas(turned);
        canvas.Translate(turned.Width, 0);
        canvas.RotateDegrees(90);
        canvas.DrawBitmap(tex, 0, 0, SKSamplingOptions.Default);
        return turned;
    }
}
