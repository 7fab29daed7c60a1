using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// Where a view shows more than the sheet, the sheet is drawn again as its own mirror image: the border never moves, so no seam is seen.
/// Light, texture and cushions go on beyond the border as if there was none, and only the image that was touched last moves.
/// </summary>
public partial class Slimer
{
    // Seconds after the last touch: every body has come to rest.
    private const float IsCalmAfter = 4;

    /// <summary>What is drawn of the sheet: at its very border the surface bends inwards.</summary>
    internal const float Side = .985f * XSize;

    // More than one part of the sheet is seen, each in its turn.
    private bool isMirrored;

    // -1 while the image left of the sheet is drawn, 1 right of it.
    private int drawnSide;

    private readonly SideMovement sides = new();
    private readonly Vector3[] seenPos = new Vector3[VertexCount], seenNormals = new Vector3[VertexCount];

    internal void DrawEndless(SKCanvas canvas, Action<SKCanvas> draw)
    {
        var view = canvas.LocalClipBounds;
        isMirrored = ShowsMirrorImages(view);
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

    private bool ShowsMirrorImages(SKRect view) => Blocker is null && !SKRect.Create(-Side / 2, -Side / 2, Side, Side).Contains(view);

    /// <summary>The point of the sheet that is seen at a place.</summary>
    private Vector3 BehindMirror(Vector3 place) => Blocker is not null ? place : place with { X = Fold(place.X), Y = Fold(place.Y) };

    private static float Fold(float way) => MathF.Abs(way) <= Side / 2 ? way : MathF.CopySign(Side, way) - way;

    private static int SideOf(Vector3 place) => MathF.Abs(place.X) <= Side / 2 ? 0 : MathF.Sign(place.X);

    /// <summary>The sheet as it is seen on one side; good until the next call.</summary>
    private Vector3[] PositionsOn(int side)
    {
        if (!isMirrored || sides.IsAlike) return NewPos;
        for (int v = 0; v < VertexCount; v++) seenPos[v] = Vector3.Lerp(OrigPos[v], NewPos[v], sides.At(side, OrigPos[v].X));
        return seenPos;
    }

    /// <summary>Decorations lie on each side as the sheet does there.</summary>
    internal void LeadPieces()
    {
        if (isMirrored && !sides.IsAlike) FollowSheet(PositionsOn(drawnSide));
    }

    private SheetShape ShapeOn(int side)
    {
        var positions = PositionsOn(side);
        if (positions == NewPos) return new(NewPos, normals, uvs, dents);
        RecalcNormals(positions, seenNormals);
        return new(positions, seenNormals, uvs, dents);
    }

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
