using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Most of a <see cref="Puppet"/> rests most of the time. What hasn't changed for a while in itself is drawn once and then laid down as a
/// picture, wherever its part goes, until it changes again.
/// </summary>
internal sealed class RestingPrint(PuppetPart part)
{
    /// <summary>A print is worth as much as some frames of drawing.</summary>
    private const int FramesOfRest = 8;

    /// <summary>A print serves sizes that differ by less.</summary>
    private const float SameSize = 1.2f;

    private const int LargestSide = 1024;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint paint = new();
    private SKImage? image;
    private SKRect area;
    private float scale;
    private ulong seen;
    private int rested;

    /// <param name="look">Anything that is another number when the part looks different.</param>
    public void Watch(ulong look)
    {
        if (look == seen)
        {
            rested++;
            return;
        }
        (seen, rested) = (look, 0);
        Forget();
    }

    /// <summary>False when the part has to be drawn itself.</summary>
    public bool TryDraw(Painter painter)
    {
        // Several shapes shine through each other while they fade.
        if (rested < FramesOfRest || !painter.IsHurried || painter.Opacity < 1 && part.Children.Count > 0) return false;
        var place = painter.Canvas.TotalMatrix;
        float wanted = MathF.Sqrt(MathF.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));
        if (image is null || wanted > scale * SameSize || scale > wanted * SameSize)
        {
            Forget();
            if (!painter.HasTimeToPrint) return false;
            long start = Stopwatch.GetTimestamp();
            bool isPrinted = TryPrint(wanted);
            painter.HasPrintedSince(start);
            if (!isPrinted) return false;
        }
        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * MathF.Min(painter.Opacity, 1)));
        painter.Canvas.DrawImage(image, area, Smooth, paint);
        return true;
    }

    private bool TryPrint(float pixels)
    {
        area = part.Bounds;
        int width = (int)MathF.Ceiling(area.Width * pixels), height = (int)MathF.Ceiling(area.Height * pixels);
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide) return false;
        area = SKRect.Create(area.Left, area.Top, width / pixels, height / pixels);
        scale = pixels;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(pixels);
        surface.Canvas.Translate(-area.Left, -area.Top);
        part.DrawWithin(Painter.On(surface.Canvas));
        image = surface.Snapshot();
        return true;
    }

    private void Forget()
    {
        image?.Dispose();
        image = null;
    }
}
