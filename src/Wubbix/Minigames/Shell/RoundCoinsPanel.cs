/*
 * Shows what a round brought in or cost on a badge that plays one timed clip and then hides
 * itself. Show restarts the badge and sets its text; the clip calls CoinRemove, which passes the
 * coin icon to OnCoinRemove as the starting place.
 */
namespace Wubbix.Minigames;

/// <summary>The coins of a round, on a badge that appears where they were won and sends them to the counter.</summary>
public sealed class RoundCoinsPanel : Component
{
    private static readonly TextStyle Gain = new(34) { Weight = 150, Color = Palette.Paper }, Loss = Gain with { Color = new(0xFFFF0000) };

    private static readonly PaperStyle Badge = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Plum, Palette.DeepPlum) { Thickness = 7 }.Floating(8)));

    /// <summary>
    /// Times are in seconds: the badge drops in until .24, lets coins go at .62, .76 and .9, and
    /// shrinks from 1.05 to 1.25. Three coins leave, whatever the amount.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().Start("Appear", new Clip()
        .Opacity(0, 0).Opacity(.08f, 1).Scale(0, 1.6f).Turn(0, -9).Scale(.14f, .94f, EaseFunc.QuadraticEaseIn).Turn(.14f, -2).Scale(.24f, 1).Turn(.24f, -3)
        .Call(nameof(CoinRemove), .62f).Call(nameof(CoinRemove), .76f).Call(nameof(CoinRemove), .9f)
        .Scale(1.05f, 1).Scale(1.25f, 0, EaseFunc.BackEaseIn).ThenHide());

    private readonly Label coinsText = new("", Gain);
    private readonly Node coinIcon = new("CoinIcon", Rect.Left(86, 86).PivotAt(.5f, .5f).Shift(30, 1)) { new Image("marks/coin") };

    /// <summary>Called for each coin that leaves the badge, with the place from where.</summary>
    public Action<Node>? OnCoinRemove { get; set; }

    internal Node Build(Rect place) => new("RoundCoinsPanel", place) { this, new Animator(Moves), new Paper(Badge), new Node("CoinsText", Rect.Fill(66, 0, 16, 6)) { coinsText }, coinIcon };

    public void Show(int coins)
    {
        // Off and on again, so that a badge still showing starts its clip from the beginning.
        Node.Active = false;
        Node.Active = true;
        // A negative number brings its own sign: -5 stays "-5", 12 becomes "+12" and 0 becomes
        // "+0".
        coinsText.Text = coins < 0 ? coins.ToString() : "+" + coins;
        coinsText.Style = coins < 0 ? Loss : Gain;
    }

    public void Hide() => Node.Active = false;

    public void CoinRemove() => OnCoinRemove?.Invoke(coinIcon);
}
