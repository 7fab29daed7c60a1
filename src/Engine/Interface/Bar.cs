using SkiaSharp;

namespace Engine;

/// <summary>A strip that fills from the left, on a paper track.</summary>
public sealed class Bar : Component, IPrinted
{
    private const float Margin = 4, GlossWidth = 4;
    private static readonly SKColor Gloss = Palette.Paper.WithAlpha(128);

    /// <summary>0..1</summary>
    public float Value { get; set; }

    /// <summary>Taken from the value unless set: tomato warns of a low one.</summary>
    public SKColor? Color { get; set; }

    public void Draw(Painter painter)
    {
        painter.Draw(PaperStyle.Track, painter.Area);
        if (Value <= 0) return;
        var inner = SKRect.Inflate(painter.Area, -Margin, -Margin);
        inner.Right = inner.Left + Math.Max(inner.Height, inner.Width * Math.Min(Value, 1));
        painter.DrawPill(inner, Color ?? Palette.ForLevel(Value));
        float from = inner.Left + 10, to = inner.Right - 12, y = inner.MidY - Margin;
        if (to > from) painter.DrawPill(new(from - GlossWidth / 2, y - GlossWidth / 2, to + GlossWidth / 2, y + GlossWidth / 2), Gloss);
    }
}
