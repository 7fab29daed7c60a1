using SkiaSharp;

namespace Engine;

/// <summary>A ring that fills clockwise from the top. It stands just inside its node's rectangle.</summary>
public sealed class Gauge(float thickness = 11) : Component, IPrinted
{
    /// <summary>Nobody sees smaller ones, and a gauge that sinks slowly needn't be drawn in every frame.</summary>
    private const float Step = 1 / 600f;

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
        if (Middle.Alpha > 0) painter.DrawArc(ring, 1, painter.Fill(Middle));
        painter.DrawArc(ring, 1, painter.Line(Track, thickness));
        float shown = MathF.Ceiling(Value / Step) * Step;
        if (shown > 0) painter.DrawArc(ring, shown, painter.Line(Color ?? Palette.ForLevel(shown), thickness));
    }
}
