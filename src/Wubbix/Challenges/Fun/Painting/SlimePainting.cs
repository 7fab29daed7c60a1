/*
 * Keeps a square picture of 256 pixels a side that the slime wears, and paints dabs into it. The
 * constructor shrinks the ground to that size and hands the bitmap to the slimer. Each dab finds
 * its middle pixel, asks the brush for color and cover around it, writes the bitmap's memory in
 * place and then tells the slimer to show it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>A picture that the live slime wears while it is painted on, pixel by pixel.</summary>
public sealed class SlimePainting
{
    public const int Side = 256;

    private static readonly SKSamplingOptions Trilinear = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Slimer slimer;
    private readonly SKBitmap picture;

    public SlimePainting(Slimer slimer, SKBitmap ground)
    {
        this.slimer = slimer;
        picture = Shrink(ground);
        slimer.Wear(picture);
    }

    /// <summary>
    /// Must match the Rgba8888 layout that Shrink asks for, byte by byte, because Dab reads the
    /// bitmap's memory through it.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Pixel
    {
        public byte Red, Green, Blue, Alpha;
    }

    public static SKBitmap Shrink(SKBitmap texture) => texture.Resize(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque), Trilinear);

    /// <summary>The pixel below a point of the slime; outside the picture when the point is.</summary>
    public static (int X, int Y) PixelAt(Vector2 point)
    {
        // Rows count from the top while the place counts from the bottom: a place of (0, 0) gives
        // pixel (0, 255), and (1, 1) gives (255, 0).
        var place = (Side - 1) * Slimer.PlaceOnPicture(point);
        return ((int)MathF.Round(place.X), Side - 1 - (int)MathF.Round(place.Y));
    }

    public SKColor this[int x, int y] => picture.GetPixel(x, y);

    public void Dab(Vector2 point, IBrush brush)
    {
        var (middleX, middleY) = PixelAt(point);
        int radius = brush.Radius;
        float square = radius * radius;
        var pixels = MemoryMarshal.Cast<byte, Pixel>(picture.GetPixelSpan());
        // The bounds are cut to the picture, so a dab near or beyond the edge paints only the part
        // that lies inside.
        for (int y = Math.Max(middleY - radius, 0); y < Math.Min(middleY + radius + 1, Side); y++)
        for (int x = Math.Max(middleX - radius, 0); x < Math.Min(middleX + radius + 1, Side); x++)
        {
            // With a radius of 25, a pixel 15 away has 1 - 225 / 625 = .64. The corners of the
            // square fall to zero or less and are skipped.
            float closeness = 1 - ((x - middleX) * (x - middleX) + (y - middleY) * (y - middleY)) / square;
            if (closeness <= 0) continue;
            int at = x + y * Side;
            Blend(ref pixels[at], brush.ColorAt(at), brush.CoverAt(closeness));
        }
        // The pixels were written behind the bitmap's back, so it has to be told before they are
        // shown.
        picture.NotifyPixelsChanged();
        slimer.ShowPaint();
    }

    private static void Blend(ref Pixel pixel, SKColorF paint, float cover)
    {
        pixel.Red = Mix(pixel.Red, paint.Red, cover);
        pixel.Green = Mix(pixel.Green, paint.Green, cover);
        pixel.Blue = Mix(pixel.Blue, paint.Blue, cover);
    }

    /// <summary>
    /// The half rounds to the nearest: 100 under full paint at half cover gives 178. A cover within
    /// 0..1 keeps the result inside a byte.
    /// </summary>
    private static byte Mix(byte old, float paint, float cover) => (byte)(old + (255 * Math.Clamp(paint, 0, 1) - old) * cover + .5f);
}
