/*
 * Keeps two amounts apart: val is what the panel shows, pendingVal what it is to show next. Set
 * with wait only notes the new amount, and AfterCoinFly shows it when a flying coin lands; without
 * wait it shows at once.
 */
namespace Wubbix.Minigames;

/// <summary>The coins of the running game. What has just been won counts when its coin lands here.</summary>
public sealed class GameCoinsPanel : Component
{
    private readonly CreditTextView coinsText = new();
    private readonly FlyingCoins flyingCoins;
    private int val, pendingVal;

    internal Node CoinIcon { get; } = new("CoinIcon", Rect.Left(58, 58).PivotAt(.5f, .5f).Shift(14, 0)) { new Image("marks/coin") };

    internal GameCoinsPanel() => flyingCoins = new(CoinIcon, AfterCoinFly) { Duration = .5f, Path = (EaseFunc.Linear, EaseFunc.CubicEaseIn) };

    internal Node Build() => new("GameCoinsPanel", Rect.At(new(1, 1), 118, 50).PivotAt(.5f, .5f).Shift(-81, -65))
    {
        this, flyingCoins, new Paper(PaperStyle.Pill), new Node("CoinsText", Rect.Fill(44, 0, 10, 0)) { new Label("0", TextStyle.Number), coinsText }, CoinIcon,
    };

    public void Show() => Node.Active = true;
    public void Hide() => Node.Active = false;

    public void Reset()
    {
        val = pendingVal = 0;
        coinsText.Set(0, skipAnim: true);
    }

    /// <param name="wait">Until the next coin lands.</param>
    public void Set(int coins, bool wait)
    {
        // From 10, a Set to 25 with wait leaves the text at 10 until a coin lands, which shows 25
        // and sparkles.
        pendingVal = coins;
        if (wait) return;
        coinsText.Set(coins);
        if (coins == val) return;
        val = coins;
        flyingCoins.Sparkle();
    }

    /// <param name="from">Where the coin is won.</param>
    public void OneCoinFly(Node from) => flyingCoins.Fly(from.Position);

    private void AfterCoinFly()
    {
        // An amount already shown, by an earlier coin or by a Set without wait, brings no second
        // sparkle.
        if (val != pendingVal) Set(pendingVal, wait: false);
    }
}
