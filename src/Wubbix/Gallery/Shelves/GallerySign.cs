/*
 * Builds the header node of a list section: a small sign with icon and title, laid over a stitched
 * line that runs across the list.
 */
namespace Wubbix.Gallery;

/// <summary>The heading of a part of a list, as wide as its title.</summary>
public static class GallerySign
{
    public const float Height = 62;

    private static readonly PaperStyle Plate = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 21), new Cut(Palette.Plum, Palette.DeepPlum) { Edge = 5, Thickness = 5 }));

    /// <summary>
    /// Path coordinates count from the sheet's middle: a sheet 488 wide gives M-244 0H244. The
    /// invariant format keeps a decimal point in every language.
    /// </summary>
    private static readonly PaperStyle Stitches = new(static sheet => sheet.Dots(FormattableString.Invariant($"M{-sheet.Width / 2} 0H{sheet.Width / 2}"), new(0xFFF3CFA5), 5, 14));

    private static readonly TextStyle Letters = new(19) { Weight = 145, Color = Palette.Paper };

    /// <param name="extraHeight">Room below, for what sticks out of the jars.</param>
    public static Node Build(string title, string icon, float extraHeight = 0)
    {
        var text = new Label(title, Letters);
        // Both parts sit 31 below the top, half of Height, so extraHeight only adds room
        // underneath and never moves the sign.
        return new("Header", Rect.Top(Height + extraHeight))
        {
            new Node("Stitches", Rect.Top(488, 5).PivotAt(.5f, .5f).Shift(0, -31)) { new Paper(Stitches) },
            new Node("Sign", Rect.Top(200, 42).PivotAt(.5f, .5f).Shift(0, -31))
            {
                new Paper(Plate), new Row { FitsWidth = true, Padding = new(54, 0, 22, 5), Align = new(0, .5f) },
                new Node("Icon", Rect.Left(58, 58).PivotAt(.5f, .5f).Shift(15, 2)) { new Image(icon), new OutsideLayout() },
                new Node("Title", Rect.Centre(10, 36)) { text, new FitText(text) },
            },
        };
    }
}
