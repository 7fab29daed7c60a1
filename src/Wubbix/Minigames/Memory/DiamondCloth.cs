/*
 * Draws staggered diamonds as one cached path, which Draw has Weave build anew only when the
 * painter's area has changed, and which OnDestroy disposes of.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Diamonds in rows all over its node.</summary>
internal sealed class DiamondCloth(SKColor colour) : Component, IPrinted
{
    private const float HalfWidth = 34, HalfHeight = 44, Across = 92, Down = 60;

    private SKPath? cloth;
    private SKRect covered;

    public void Draw(Painter painter)
    {
        if (cloth is null || covered != painter.Area) Weave(covered = painter.Area);
        painter.Draw(cloth!, colour);
    }

    protected override void OnDestroy() => cloth?.Dispose();

    private void Weave(SKRect area)
    {
        cloth?.Dispose();
        using var path = new SKPathBuilder();
        // Counted both ways from the middle: a height of 600 gives 6, so rows reach 360 from it,
        // past the edge at 300.
        int rows = (int)(area.Height / Down / 2) + 1, columns = (int)(area.Width / Across / 2) + 1;
        for (int row = -rows; row <= rows; row++)
            for (int column = -columns; column <= columns; column++)
            {
                // row & 1 is 1 for negative odd rows too, so every second row shifts by 46.
                float x = area.MidX + (column + (row & 1) * .5f) * Across, y = area.MidY + row * Down;
                path.AddPoly([new(x, y - HalfHeight), new(x + HalfWidth, y), new(x, y + HalfHeight), new(x - HalfWidth, y)]);
            }
        cloth = path.Detach();
    }
}
