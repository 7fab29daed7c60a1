namespace Wubbix.Minigames;

/// <summary>What there is to do, in a few words on a slip of paper.</summary>
public static class HintNote
{
    private static readonly PaperStyle Slip = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 30), new Cut(Palette.Cream, Palette.Sand) { Edge = 7, Thickness = 7 }.Floating(9)));

    /// <param name="tilt">Degrees against the clock.</param>
    /// <param name="pieces">Pictures beside the words.</param>
    public static Node Build(Rect place, string text, float tilt, params ReadOnlySpan<Node> pieces)
    {
        var note = new Node("HintNote", place) { new Paper(Slip), new Node("Text", Rect.Fill(20, 6, 20, 12)) { new Label(text, new TextStyle(27) { Weight = 145, LineHeight = 1.6f }) } };
        note.Angle = tilt;
        foreach (var piece in pieces) note.Add(piece);
        return note;
    }
}
