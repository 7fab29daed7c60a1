using SkiaSharp;

namespace Engine;

/// <summary>A piece of paper as large as its node.</summary>
public sealed class Paper(PaperStyle style) : Component, IPrinted
{
    public PaperStyle Style { get; set; } = style;
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>Pressed down: the shadow shrinks.</summary>
    public bool IsFlat { get; set; }

    public void Draw(Painter painter) => painter.Draw(Style, painter.Area, IsFlat, Tint);
}
