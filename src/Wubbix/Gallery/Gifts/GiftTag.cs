/*
 * Makes a name tag whose paper is drawn to the width of its node. Build puts the component, the
 * paper and the label into one node, and has to come first, because Text and Swing work on that
 * node. Setting Text measures the name and resizes the node to suit.
 */
using static System.FormattableString;

namespace Wubbix.Gallery;

/// <summary>A paper tag on a string with the slime's name, as wide as the name.</summary>
public sealed class GiftTag : Component
{
    private const float Height = 62, RoomBesideName = 66, LongestName = 230;

    private static readonly PaperStyle Look = new(static sheet =>
    {
        // The outline is drawn around the centre, so x is half the width and the string's end is
        // at -x + 16. Invariant keeps a decimal point in the path data whatever the player's
        // language.
        float x = sheet.Width / 2;
        sheet.Line(Invariant($"M{-x + 16} 0C{-x - 20} -10 {-x - 16} -44 {-x + 24} -58"), Palette.Paper, 5);
        string outline = Invariant($"M{-x - 8} -7L{-x + 14} -27Q{-x + 18} -31 {-x + 24} -31H{x - 12}Q{x} -31 {x} -19V19Q{x} 31 {x - 12} 31H{-x + 24}Q{-x + 18} 31 {-x + 14} 27L{-x - 8} 7Q{-x - 14} 0 {-x - 8} -7Z");
        sheet.Cut(outline, new Cut(Palette.Cream, Palette.Sand) { Edge = 5 });
        sheet.Line(Invariant($"M{-x + 16} 0v.1"), Palette.DeepTomato, 14);
    });

    /// <summary>Hangs on its string.</summary>
    private static readonly Clip Swings = new Clip()
        .Opacity(0, 0).Opacity(.05f, 1).Scale(0, .6f).Scale(.14f, 1, EaseFunc.BackEaseOut)
        .Turn(0, -14).Turn(.3f, 7, EaseFunc.SineEaseInOut).Turn(.62f, -5, EaseFunc.SineEaseInOut).Turn(.94f, 2, EaseFunc.SineEaseInOut).Turn(1.2f, 0, EaseFunc.SineEaseInOut);

    // Players write these names.
    private readonly Label name = new(new TextStyle(21) { Weight = 145, ColorSpans = false, SmallestSize = 10 });

    /// <summary>Hidden without a name.</summary>
    public string Text
    {
        set
        {
            name.Text = value;
            Node.Active = value.Length > 0;
            // With room for the longest one, letters have their full size.
            Node.Rect!.SizeDelta = new(LongestName + RoomBesideName, Height);
            // Measured only now, since in a narrower tag the label could have shrunk its letters.
            // Ink 100 wide gives a tag of 166; from 230 on it stays at 296, and the label has to
            // shrink the name.
            Node.Rect.SizeDelta = new(MathF.Min(name.Arranged().Ink.Width, LongestName) + RoomBesideName, Height);
        }
    }

    public static GiftTag Build(Rect rect, float angle)
    {
        var tag = new GiftTag();
        new Node("LabelBackground", rect) { tag, new Paper(Look), new Node("Text", Rect.Fill(38, 0, 14, 6)) { tag.name } }.Angle = angle;
        return tag;
    }

    public void Swing() => Node.Play(Swings);
}
