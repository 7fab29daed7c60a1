using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture of one part of a <see cref="Puppet"/>, drawn anew when the part looks different and laid down wherever the part goes.
/// Without it the graphics card would ask for a mask of every single outline in every frame.
/// </summary>
internal sealed class PuppetPrint
{
    /// <summary>What is soft costs much and rests most of the time, also within parts that act.</summary>
    private const int FramesOfRest = 3;

    // A print serves sizes that differ by less.
    private const float MuchLarger = 1.04f, MuchSmaller = 1 / 1.1f;

    // In pixels. The card uses its memory again for pictures of the same size.
    private const int LargestSide = 1024, SizeStep = 16;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly PuppetPart part;
    private readonly Action<Painter> drawPart;
    private readonly SKPaint paint = new();
    private SKSurface? surface;
    private SKImage? image;
    private SKRect area;
    private float scale;
    private ulong seen;
    private int rested;
    private HeadStart? ahead;
    private bool hasNone, isInUse;

    public PuppetPrint(PuppetPart part) => (this.part, drawPart) = (part, part.DrawPrint);

    /// <param name="look">Anything that is another number when the part looks different.</param>
    public void Watch(ulong look)
    {
        if (look == seen)
        {
            rested++;
            return;
        }
        (seen, rested, hasNone) = (look, 0, false);
        Forget();
    }

    /// <summary>Begins with the next picture if the last one was needed.</summary>
    public void Prepare()
    {
        if (isInUse && image is null) (ahead ??= StartAhead()).Begin();
        isInUse = false;
    }

    public void Release() => ahead?.End();

    /// <summary>False when the part has to be drawn itself.</summary>
    /// <param name="isInner">It is drawn on the print of a part around it.</param>
    public bool TryDraw(Painter painter, bool isInner)
    {
        if (isInner ? !part.IsSoft || rested < FramesOfRest : !painter.IsHurried) return false;
        // Several shapes shine through each other while they fade.
        if (painter.Opacity < 1 && part.Children.Count > 0) return false;
        Fit(painter.Canvas.TotalMatrix);
        if (image is null && !TryPrint(painter)) return false;
        isInUse = !isInner;
        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * MathF.Min(painter.Opacity, 1)));
        painter.Canvas.DrawImage(image, area, Smooth, paint);
        return true;
    }

    private void Fit(in SKMatrix place)
    {
        float wide = place.ScaleX * place.ScaleX + place.SkewY * place.SkewY, high = place.SkewX * place.SkewX + place.ScaleY * place.ScaleY;
        float wanted = MathF.Sqrt(MathF.Max(wide, high));
        if (wanted <= scale * MuchLarger && wanted >= scale * MuchSmaller) return;
        scale = wanted;
        Forget();
    }

    private bool TryPrint(Painter painter)
    {
        if (hasNone || (hasNone = part.IsScattered || part.HoldsSticker)) return false;
        var bounds = part.Bounds;
        int left = (int)MathF.Floor(bounds.Left * scale), top = (int)MathF.Floor(bounds.Top * scale);
        int width = InSteps(bounds.Right * scale - left), height = InSteps(bounds.Bottom * scale - top);
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide) return false;
        // Whole pixels, so that prints within prints are copied and not blurred.
        area = SKRect.Create(left / scale, top / scale, width / scale, height / scale);
        var canvas = Clean(width, height);
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, -left, -top));
        painter.DrawOn(canvas, drawPart);
        image = surface!.Snapshot();
        return true;
    }

    private HeadStart StartAhead()
    {
        var painter = new Painter(Stage.Current);
        return new(() => TryPrint(painter));
    }

    private static int InSteps(float pixels) => (int)MathF.Ceiling(pixels / SizeStep) * SizeStep;

    private SKCanvas Clean(int width, int height)
    {
        if (surface?.Canvas.DeviceClipBounds.Size != new SKSizeI(width, height))
        {
            surface?.Dispose();
            // Skia draws several times faster on the platform's own pixels than on others.
            surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        }
        surface!.Canvas.Clear();
        return surface.Canvas;
    }

    private void Forget()
    {
        image?.Dispose();
        image = null;
    }
}
