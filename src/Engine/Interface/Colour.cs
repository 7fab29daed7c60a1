using SkiaSharp;

namespace Engine;

/// <summary>Fills its node's rectangle with one colour.</summary>
public sealed class Colour(SKColor color) : Component, IPrinted
{
    public SKColor Color { get; set; } = color;

    public void Draw(Painter painter) => painter.Draw(painter.Area, Color);
}
