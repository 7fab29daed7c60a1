using SkiaSharp;

namespace Engine;

/// <summary>Fills its node's rectangle with one colour.</summary>
public sealed class Colour(SKColor color) : Component, IDrawn
{
    public SKColor Color { get; set; } = color;

    public void Draw(Painter painter) => painter.Canvas.DrawRect(painter.Area, painter.Fill(Color));
}
