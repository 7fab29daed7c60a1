/*
 * Builds the sheet of paper with a text field on it, in which RatingManager collects what a player
 * would like better.
 */
namespace Wubbix.Services;

/// <summary>A sheet with room for a few words.</summary>
internal static class FeedbackPaper
{
    private const int LongestText = 400;

    private static readonly PaperStyle Sheet = new(static sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 26), new Cut(Palette.Paper, Palette.Sand) { Edge = 5, Thickness = 0 }.Floating(6)));

    public static InputField Build(Rect place)
    {
        var text = new Label(new(17) { Align = TextAlign.Left, Place = TextPlace.Top, Wrap = true, LineHeight = 1.7f, SmallestSize = 10 });
        var field = new InputField(text) { Limit = LongestText };
        // Nobody keeps the node here; RatingManager reaches it through the field's own Node when
        // it builds its page.
        _ = new Node("FeedbackInput", place) { new Paper(Sheet), field, new Node("Text", Rect.Fill(28, 26, 28, 22)) { text } };
        return field;
    }
}
