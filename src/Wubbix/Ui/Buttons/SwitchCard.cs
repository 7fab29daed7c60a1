/*
 * Builds the card in its lit look and lays over it a cover with the same picture, name and switch
 * in their off look. No state is kept here: showing or hiding the cover is what changes the card,
 * and a press only calls the given toggle. The switch can also be built alone, without a card.
 */
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>A card with a picture, a name and a switch. Off, it turns to sand.</summary>
public static class SwitchCard
{
    private static readonly PaperStyle Off = PaperStyle.Tile(Palette.Sand, new(0xFFFBEAD6));
    private static readonly PaperStyle OnTrack = Track(Palette.Marigold, Palette.DeepMarigold), OffTrack = Track(Palette.Sand, Palette.DeepSand);
    /// <summary>
    /// A radius of 19 on a square of 38 makes a circle.
    /// </summary>
    private static readonly PaperStyle Knob = new(sheet => sheet.Cut(Sheet.Round(38, 38, 19), new Cut(Palette.Paper, Palette.Sand) { Edge = 0, Thickness = 4, Lift = 3 }));

    public static readonly PaperStyle Gold = PaperStyle.Tile(Palette.CoinTint, new(0xFFFFEFC4));
    public static readonly PaperStyle Peach = PaperStyle.Tile(Palette.FoodTint, new(0xFFFFDFD6));
    public static readonly PaperStyle Lilac = PaperStyle.Tile(Palette.ColorTint, new(0xFFF3E4F2));

    /// <param name="off">Name of the child that covers the card while the thing is off; whoever owns the switch shows and hides it.</param>
    public static Node Build(string name, string off, Rect rect, PaperStyle paper, string picture, string text, Action toggle)
    {
        var cover = new Node(off, Rect.Fill()) { new Animator(new Choreography().Start("Appear", new Clip().Opacity(0, 0).Opacity(.15f, 1))) };
        Furnish(cover, Off, picture, text, isOn: false);
        // The button sits on the card and not on the cover, so one toggle serves both states.
        var card = new Node(name, rect) { new Button(toggle) };
        Furnish(card, paper, picture, text, isOn: true);
        // Added after the card's own parts, so that it lies over them.
        card.Add(cover);
        return card;
    }

    private static void Furnish(Node card, PaperStyle paper, string picture, string text, bool isOn)
    {
        card.Add(new Paper(paper));
        card.Add(new Node("Picture", Rect.Centre(92, 92).Shift(0, 50)) { new Group { Opacity = isOn ? 1 : .42f }, new Image(picture) });
        card.Add(new Node("Name", Rect.Centre(130, 30).Shift(0, -18)) { new Label(text, new TextStyle(17) { Weight = 145, Color = isOn ? Palette.Ink : Palette.PaleInk }) });
        card.Add(BuildSwitch("Switch", 0, -66, isOn));
    }

    /// <summary>
    /// The knob's edge reaches 21 + 19 = 40 from the middle of a track that ends at 46, which
    /// leaves a gap of 6 on either side.
    /// </summary>
    internal static Node BuildSwitch(string name, float x, float y, bool isOn) => new(name, Rect.Centre(92, 50).Shift(x, y))
    {
        new Paper(isOn ? OnTrack : OffTrack), new Node("Knob", Rect.Centre(38, 38).Shift(isOn ? 21 : -21, 0)) { new Paper(Knob) },
    };

    /// <summary>
    /// The radius of 25 is half the switch's height of 50, so the ends are half circles.
    /// </summary>
    private static PaperStyle Track(SKColor face, SKColor shade) =>
        new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 25), new Cut(face, shade) { Edge = 5, Thickness = -5, Lift = 4 }));
}
