namespace Wubbix.Gallery;

/// <summary>Fills the place of the free cards while there are none.</summary>
internal static class NoOffers
{
    private static readonly PaperStyle Sign = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 38), new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 6, Thickness = 7 }.Floating(5)));

    /// <param name="isMoreToCome">Counts down to the next cards; else the album is full.</param>
    public static Node Build(bool isMoreToCome)
    {
        // As high as a CardRow, so the album's layout doesn't depend on which of the two is there.
        var node = new Node("NoOffers", Rect.Top(CardRow.Height));
        // Uses CardRow's own places, so the marks lie just where cards would.
        for (int i = 0; i < CardRow.Places; i++) node.Add(CardRow.BuildPlace(i));
        node.Add(isMoreToCome ? BuildTimer() : BuildAllCollected());
        return node;
    }

    /// <summary>
    /// TimerText starts without words and sits beside the SpecialOfferTimer, as in the header's
    /// timer, but with isHeaderTimer false.
    /// </summary>
    private static Node BuildTimer() => new("NextOffers", Rect.Centre(340, 80))
    {
        new Paper(Sign), new SpecialOfferTimer(isHeaderTimer: false),
        new Node("Clock", Rect.Left(74, 74).PivotAt(.5f, .5f).Shift(46, 4)) { new Image("marks/clock") },
        new Node("TimerTitle", Rect.Centre(230, 28).Shift(36, 20)) { new Label("New free cards in", new TextStyle(14) { Weight = 135, Color = Palette.Paper }) },
        new Node("TimerText", Rect.Centre(200, 34).Shift(36, -9)) { new Label(new TextStyle(21) { Weight = 150, Color = Palette.Paper, Steady = true }) },
    };

    /// <summary>
    /// Needs no timer: its words are fixed, and it keeps the size of the other sign.
    /// </summary>
    private static Node BuildAllCollected() => new("AllCollected", Rect.Centre(340, 80))
    {
        new Paper(Sign), new Node("Star", Rect.Left(62, 62).PivotAt(.5f, .5f).Shift(46, 4)) { new Image("marks/star") },
        new Node("Text", Rect.Centre(230, 34).Shift(36, 4)) { new Label("More cards soon", new TextStyle(17) { Weight = 145, Color = Palette.Paper }) },
    };
}
