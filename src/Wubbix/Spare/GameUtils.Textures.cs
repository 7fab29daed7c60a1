using SkiaSharp;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static SKBitmap TextureToReadable(SKImage texture) => SKBitmap.FromImage(texture);

    /// <summary>A copy of another size, with hard pixels.</summary>
    public static SKBitmap ResizeTexture(SKBitmap texture, int newWidth, int newHeight) =>
        texture.Resize(new SKImageInfo(newWidth, newHeight, SKColorType.Rgba8888, SKAlphaType.Premul), new SKSamplingOptions(SKFilterMode.Nearest));

    /// <summary>A part of a sheet as a picture of its own; the whole sheet when that fails.</summary>
    public static SKImage TextureFromSprite(SKImage sheet, SKRectI sprite)
    {
        if (sprite.Width == sheet.Width) return sheet;
        if (sheet.Subset(sprite) is { } part) return part;
        Log.Error($"TextureFromSprite error: {sprite} lies outside of {sheet.Width} x {sheet.Height}.");
        return sheet;
    }

    /// <summary>Paints a square round a pixel; <paramref name="size"/> 0 is that pixel alone.</summary>
    public static void SetPixelArea(SKBitmap texture, float x, float y, SKColor colour, int size)
    {
        texture.Erase(colour, SKRectI.Create((int)x - size, (int)y - size, 2 * size + 1, 2 * size + 1));
        texture.NotifyPixelsChanged();
    }
}
