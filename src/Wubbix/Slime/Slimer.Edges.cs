using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// Where a view shows more than the sheet, the sheet is drawn again as its own mirror image: the border never moves, so no seam is seen.
/// Only its movement is mirrored; light, texture and cushions go on beyond the border as if there was none.
/// </summary>
public partial class Slimer
{
    /// <summary>What is drawn of the sheet: at its very border the surface bends inwards.</summary>
    internal const float Side = .985f * XSize;

    // More than one part of the sheet is seen, each in its turn.
    private bool isMirrored;

    // -1 while the image left of the sheet is drawn, 1 right of it.
    private int drawnSide;

    internal void DrawEndless(SKCanvas canvas, Action<SKCanvas> draw)
    {
        var view = canvas.LocalClipBounds;
        isMirrored = Blocker is null && !SKRect.Create(-Side / 2, -Side / 2, Side, Side).Contains(view);
        draw(canvas);
        if (!isMirrored) return;
        for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
        {
            var area = SKRect.Create((x - .5f) * Side, (y - .5f) * Side, Side, Side);
            if ((x, y) != (0, 0) && area.IntersectsWith(view)) DrawMirrored(canvas, draw, area, x, y);
        }
        drawnSide = 0;
    }

    /// <summary>The point of the sheet that is seen at a place.</summary>
    private Vector3 BehindMirror(Vector3 place) => Blocker is not null ? place : place with { X = Fold(place.X), Y = Fold(place.Y) };

    private static float Fold(float way) => MathF.Abs(way) <= Side / 2 ? way : MathF.CopySign(Side, way) - way;

    private void DrawMirrored(SKCanvas canvas, Action<SKCanvas> draw, SKRect area, int x, int y)
    {
        drawnSide = x;
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Translate(x * Side, y * Side);
        canvas.Scale(x == 0 ? 1 : -1, y == 0 ? 1 : -1);
        draw(canvas);
        canvas.Restore();
    }
}
