using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>Turns everything behind it to night. What glows lies over it.</summary>
public sealed class NightOverlay : Component, ITelling
{
    private static readonly SKColor Night = new(0xFF8C8AE6);

    private readonly SKPaint paint = new() { BlendMode = SKBlendMode.Multiply };

    /// <summary>0 is day, 1 is night.</summary>
    public float Darkness { get; set; }

    public void Tell(Painter painter)
    {
        if (Darkness > 0) painter.Tell(painter.Area, Darkness.GetHashCode());
    }

    public void Draw(Painter painter)
    {
        if (Darkness <= 0) return;
        paint.Color = (SKColor)Easings.Blend(SKColors.White, Night, Darkness * painter.Opacity);
        painter.Canvas.DrawRect(painter.Area, paint);
    }

    protected override void OnDestroy() => paint.Dispose();
}
