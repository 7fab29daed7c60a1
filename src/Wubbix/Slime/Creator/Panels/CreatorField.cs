/*
 * Builds the text field used for a decoration's letters and for the slime's name, with a hint over
 * the same strip of paper.
 */
namespace Wubbix.Slime;

/// <summary>A strip of paper to write on.</summary>
internal static class CreatorField
{
    private static readonly PaperStyle Strip = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Cream, Palette.Sand) { Edge = 6, Thickness = -7 }.Floating(6)));

    private static readonly TextStyle Letters = new(22) { Weight = 145, SmallestSize = 14 };

    public static InputField Build(string name, Rect rect, string hint)
    {
        var text = new Label(Letters);
        var field = new InputField(text) { Hint = new Node("Hint", Rect.Fill()) { new Label(hint, Letters with { Color = Palette.PaleInk }) } };
        // The node needs no variable: the field is one of its components, so callers reach it
        // through the field's Node.
        _ = new Node(name, rect) { new Paper(Strip), field, field.Hint, new Node("Text", Rect.Fill(28, 0, 28, 0)) { text } };
        return field;
    }
}
