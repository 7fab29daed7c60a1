/*
 * Draws a cross and two rings about the origin, with a shaded sector behind them that grows as
 * each second runs out. DebugAdPanel sets Seconds in each update.
 */
using SkiaSharp;

namespace Wubbix.Ads;

/// <summary>The numbers that run before an old film; a hand turns once a second.</summary>
public sealed class FilmCountdown : Component, IDrawn
{
    private const float Radius = 140;

    private static readonly SKColor Cross = new(0xFFD8B48F);

    /// <summary>Seconds left; nothing turns without.</summary>
    public float? Seconds { get; set; }

    public void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var area = painter.Area;
        canvas.Save();
        canvas.ClipRect(area);
        // Null and zero both leave out the hand.
        if (Seconds is > 0 and var left)
        {
            float reach = area.Width + area.Height;
            // Starts at the top and covers the part of the second that has passed: 2.75 seconds
            // left give 90 degrees. The radius reaches beyond the corners, and the clip cuts it to
            // the area.
            canvas.DrawArc(new(-reach, -reach, reach, reach), -90, 360 * (1 - left % 1), true, painter.Fill(Palette.DeepSand.WithAlpha(140)));
        }
        canvas.DrawLine(area.Left, 0, area.Right, 0, painter.Line(Cross, 4));
        canvas.DrawLine(0, area.Top, 0, area.Bottom, painter.Line(Cross, 4));
        canvas.DrawCircle(0, 0, Radius, painter.Line(Palette.Paper, 10));
        canvas.DrawCircle(0, 0, Radius * .82f, painter.Line(Palette.Paper, 6));
        canvas.Restore();
    }
}
