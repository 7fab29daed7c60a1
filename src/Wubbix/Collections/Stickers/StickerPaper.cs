/*
 * Makes the paper that StickerPiece draws below its part of the picture. At picks one of a few
 * shared instances by the sticker's place, so no paper is made per piece. Flat and Lifted draw the
 * same outline, and the piece clips its picture with the same Corners, so picture and paper keep
 * one shape.
 */
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>The paper below a piece. At the corners of a page it is rounder.</summary>
internal sealed class StickerPaper
{
    private const float Radius = 9, PageRadius = 16;

    private static readonly StickerPaper Inner = new(-1);
    private static readonly StickerPaper[] Outer = [new(0), new(1), new(2), new(3)];

    /// <param name="roundest">Counted clockwise from the upper left; -1 for none.</param>
    private StickerPaper(int roundest)
    {
        // The index runs in the order in which SetRectRadii takes the radii, and the switch in At
        // counts the same way.
        Corners = [.. Enumerable.Range(0, 4).Select(corner => corner == roundest ? new SKPoint(PageRadius, PageRadius) : new SKPoint(Radius, Radius))];
        Flat = new(sheet => Draw(sheet, new Cut(Palette.Paper) { Edge = 3.5f, Lift = 2.5f }));
        Lifted = new(sheet => Draw(sheet, new Cut(Palette.Paper) { Edge = 5 }.Floating(17, .42f)));
    }

    /// <summary>Clockwise from the upper left.</summary>
    public SKPoint[] Corners { get; }

    public PaperStyle Flat { get; }
    public PaperStyle Lifted { get; }

    public static StickerPaper At(StickerPlace place)
    {
        bool isTop = place.Row == 0, isLeft = place.Col == 0;
        // Only an outer row that meets an outer column gets past here: on a 3 by 3 page (0, 2)
        // goes on to Outer[1], while (1, 2) ends as Inner.
        if (!isTop && place.Row != place.Page.Rows - 1 || !isLeft && place.Col != place.Page.Cols - 1) return Inner;
        return Outer[(isTop, isLeft) switch { (true, true) => 0, (true, false) => 1, (false, false) => 2, _ => 3 }];
    }

    private void Draw(Sheet sheet, Cut cut)
    {
        using var outline = new SKRoundRect();
        outline.SetRectRadii(SKRect.Create(-sheet.Width / 2, -sheet.Height / 2, sheet.Width, sheet.Height), Corners);
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(outline);
        using var shape = builder.Detach();
        sheet.Cut(shape, cut);
    }
}
