using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Screens;

/// <summary>How an exhibit has to look. Small pictures in the folder Approved, next to this file.</summary>
sealed class ApprovedPicture(string exhibit)
{
    /// <summary>Sides of a screen's pixels that become one here.</summary>
    private const int Shrinking = 4;

    /// <summary>Another processor draws edges a shade differently. Of 255.</summary>
    private const int SameShade = 12;

    /// <summary>Red, green and blue count each.</summary>
    private const int FewStrangers = 20;

    private readonly string path = Path.Combine(FindFolder(), exhibit + ".png");

    public bool Exists => File.Exists(path);

    public bool Shows(SKImage picture)
    {
        using var approved = SKBitmap.Decode(path);
        using var now = Shrink(picture);
        return approved.Info.Size == now.Info.Size && CountStrangers(now, approved) + CountStrangers(approved, now) <= FewStrangers;
    }

    /// <summary>What looks the same stays as it is, so that only real changes are committed.</summary>
    public void Renew(SKImage picture)
    {
        if (Exists && Shows(picture)) return;
        using var small = Shrink(picture);
        using var file = File.Create(path);
        small.Encode(file, SKEncodedImageFormat.Png, 100);
        Console.WriteLine(path);
    }

    /// <summary>Before, after, and what differs.</summary>
    public SKImage Beside(SKImage picture)
    {
        using var approved = SKBitmap.Decode(path);
        using var difference = Shrink(picture);
        using var canvas = new SKCanvas(difference);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Difference };
        canvas.DrawBitmap(approved, 0, 0, SKSamplingOptions.Default, paint);
        return ContactSheet.Of([("Approved", SKImage.FromBitmap(approved)), ("Now", picture), ("Difference", SKImage.FromBitmap(difference))]);
    }

    /// <summary>Counts the values that lie outside of all those around their place in the other picture: an edge may move by a pixel, a word can't be missing.</summary>
    private static int CountStrangers(SKBitmap picture, SKBitmap other)
    {
        ReadOnlySpan<byte> values = picture.GetPixelSpan(), others = other.GetPixelSpan();
        int row = picture.RowBytes, pixel = picture.BytesPerPixel, strangers = 0;
        for (int i = row + pixel; i < values.Length - row - pixel; i++)
        {
            byte least = byte.MaxValue, most = 0;
            for (int y = i - row; y <= i + row; y += row)
                for (int near = y - pixel; near <= y + pixel; near += pixel)
                    (least, most) = (Math.Min(least, others[near]), Math.Max(most, others[near]));
            if (values[i] < least - SameShade || values[i] > most + SameShade) strangers++;
        }
        return strangers;
    }

    private static SKBitmap Shrink(SKImage picture)
    {
        var small = new SKBitmap(new SKImageInfo(picture.Width / Shrinking, picture.Height / Shrinking));
        using var canvas = new SKCanvas(small);
        canvas.DrawImage(picture, small.Info.Rect, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }

    private static string FindFolder([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "Approved");
}
