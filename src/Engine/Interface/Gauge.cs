using SkiaSharp;

namespace Engine;

/// <summary>A ring that fills clockwise from the top. It stands just inside its node's rectangle.</summary>
public sealed class Gauge(float thickness = 11) : Component, IDrawn
{
    /// <summary>0..1</summary>
    public float Value { get; set; }

    /// <summary>Taken from the value unless set: tomato warns of a low one.</summary>
    public SKColor? Color { get; set; }

    public SKColor Track { get; set; } = Palette.Sand;

    /// <summary>Fills the middle of the ring.</summary>
    public SKColor Middle { get; set; }

    public void Draw(Painter painter)
    {
        var ring = SKRect.Inflate(painter.Area, -thickness / 2, -thickness / 2);
        if (Middle.Alpha > 0) painter.Canvas.DrawOval(ring, painter.Fill(Middle));
        painter.Canvas.DrawOval(ring, painter.Line(Track, thickness));
        if (Value > 0)
            painter.Canvas.DrawArc(ring, -90, 360 * Math.Min(Value, 1), false, painter.Line(Color ?? Palette.ForLevel(Value), thickness));
    }
}
