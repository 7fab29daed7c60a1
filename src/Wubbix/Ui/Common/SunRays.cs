/*
 * Fills the node's area with the ground colour and draws wedges over it, from an angle that Update
 * moves on and Draw only reads.
 */
using Engine;
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>Broad rays from the middle of the node all over it, turning slowly: something to celebrate.</summary>
public sealed class SunRays(SKColor ground, SKColor rays) : Component, IUpdated, IDrawn
{
    private const int Count = 12;
    private const float DegreesPerSecond = 6;

    private float angle;

    /// <summary>
    /// The remainder keeps the angle below 360, so it doesn't lose precision as it grows.
    /// </summary>
    public void Update() => angle = (angle + Clock.Delta * DegreesPerSecond) % 360;

    public void Draw(Painter painter)
    {
        var area = painter.Area;
        // Longer than the way to any corner: an area of 300 by 400 gives 700, and its corners are
        // 250 away.
        float reach = area.Width + area.Height;
        var circle = new SKRect(area.MidX - reach, area.MidY - reach, area.MidX + reach, area.MidY + reach);
        painter.Canvas.Save();
        painter.Canvas.ClipRect(area);
        painter.Canvas.DrawRect(area, painter.Fill(ground));
        // A ray starts every 30 degrees and is 15 wide, so rays and gaps are equally broad.
        for (int i = 0; i < Count; i++)
            painter.Canvas.DrawArc(circle, angle + i * 360f / Count, 180f / Count, true, painter.Fill(rays));
        painter.Canvas.Restore();
    }
}
