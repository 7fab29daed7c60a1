/*
 * Starts paper motions on stickers and on a whole popup, so that they can be photographed while
 * they run. The four sticker exhibits differ only in the motion they hand to All, which sets up
 * three stickers of different sizes and plays it on each. Popup builds its own panel and leaves
 * the timing to Motions.Open.
 */
namespace Screens;

/// <summary>How paper stickers come, go and ask for attention.</summary>
[Exhibits]
static class Movements
{
    public static void SlapOn(Stand stand) => All(stand, (node, _) => node.Play(Motions.SlapOn));
    /// <summary>
    /// The only motion here that depends on the sticker's size, which is why All passes the size
    /// along with the node.
    /// </summary>
    public static void PeelOff(Stand stand) => All(stand, (node, size) => node.Play(Motions.PeelOff(new(size, size))));
    public static void Hop(Stand stand) => All(stand, (node, _) => node.Play(Motions.Hop));
    public static void Nod(Stand stand) => All(stand, (node, _) => node.Play(Motions.Nod));

    public static void Popup(Stand stand)
    {
        stand.Background = new(0xFF6A3E68);
        var button = new Node("Button", Rect.Centre(290, 86).Shift(0, -180)) { new Paper(PaperStyle.ButtonPrimary), new Label("Take all!", TextStyle.Button), new Button() };
        var ribbon = new Node("Ribbon", Rect.Centre(350, 74).Shift(0, 200)) { new Paper(PaperStyle.Ribbon), new Label("Hooray!", TextStyle.Ribbon) };
        var card = new Node("Card", Rect.Centre(142, 216)) { new Paper(PaperStyle.CoinCard), new Node("Coins", Rect.Centre(110, 110)) { new Image("marks/coins") } };
        var panel = new Node("Panel", Rect.Centre(508, 406)) { new Paper(PaperStyle.Panel), ribbon, card, button };
        stand.Canvas.Add(panel);
        // The panel goes first, then its parts as ribbon, card and button, which is also the order
        // they were added in.
        Motions.Open(panel, ribbon, card, button);
    }

    /// <summary>
    /// Calls play once per sticker, after the node is on the canvas.
    /// </summary>
    private static void All(Stand stand, Action<Node, float> play)
    {
        (string Picture, float Size)[] stickers = [("food/cookie", 200), ("marks/star", 130), ("icons/ball", 90)];
        for (int i = 0; i < stickers.Length; i++)
        {
            var (picture, size) = stickers[i];
            // The stickers stand below each other, with centres at 300, 600 and 900, whatever
            // their size.
            var node = new Node(picture, Rect.OnBoard(300, 300 + i * 300, size, size)) { new Image(picture) };
            stand.Canvas.Add(node);
            play(node, size);
        }
    }
}
