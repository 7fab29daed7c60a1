using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The coins of the running game. What has just been won counts when its coin lands here.</summary>
public sealed class GameCoinsPanel : Component
{
    private readonly CreditTextView coinsText = new();
    private readonly Particles coinsEffect = new("coin-landed");
    private readonly List<Node> flyingCoins = [];
    private readonly Node coinIcon;
    private int val, pendingVal;

    internal GameCoinsPanel() => coinIcon = new("CoinIcon", Rect.Left(58, 58).PivotAt(.5f, .5f).Shift(14, 0))
    {
        new Image("marks/coin"), new Node("CoinsEffect", Rect.Centre(0, 0)) { coinsEffect },
    };

    /// <summary>Seconds.</summary>
    public float OneCoinFlyDuration { get; init; } = .5f;

    internal Node Build() => new("GameCoinsPanel", Rect.At(new(1, 1), 118, 50).PivotAt(.5f, .5f).Shift(-81, -65))
    {
        this, new Paper(PaperStyle.Pill), new Node("CoinsText", Rect.Fill(44, 0, 10, 0)) { new Label("0", TextStyle.Number), coinsText }, coinIcon,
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
        pendingVal = coins;
        if (wait) return;
        coinsText.Set(coins);
        if (coins == val) return;
        val = coins;
        coinsEffect.Play();
    }

    /// <param name="from">Where the coin is won.</param>
    public void OneCoinFly(Node from)
    {
        if (IsLive) Run(Fly(flyingCoins.Find(static coin => !coin.Active) ?? AddFlyingCoin(), from.Position));
    }

    protected override void OnDisable()
    {
        foreach (var coin in flyingCoins) coin.Active = false;
    }

    private IEnumerator<Wait> Fly(Node coin, Vector3 start)
    {
        coin.Position = start;
        coin.Active = true;
        AudioManager.Instance.Play("CoinFlyOne");
        for (float t = 0; t <= OneCoinFlyDuration;)
        {
            yield return Wait.Frame;
            t += Clock.Delta;
            var end = coinIcon.Position;
            coin.Position = new(
                Easings.Apply(start.X, end.X, t, OneCoinFlyDuration, EaseFunc.Linear),
                Easings.Apply(start.Y, end.Y, t, OneCoinFlyDuration, EaseFunc.CubicEaseIn), end.Z);
        }
        coin.Active = false;
        AfterCoinFly();
    }

    private void AfterCoinFly()
    {
        coinsEffect.Play();
        coinIcon.Play(Motions.Hop);
        if (val != pendingVal) Set(pendingVal, wait: false);
    }

    private Node AddFlyingCoin()
    {
        var coin = new Node("FlyingCoin", Rect.Centre(46, 46)) { new Image("marks/coin") }.Hidden();
        Node.Add(coin);
        flyingCoins.Add(coin);
        return coin;
    }
}
