using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Coins on their way to a counter, on the counter's canvas. Whoever hides it has them arrived.</summary>
/// <param name="icon">Where they land.</param>
/// <param name="landed">Called for each.</param>
public sealed class FlyingCoins(Node icon, Action landed) : Component
{
    private readonly List<Node> coins = [];
    private readonly Particles effect = new("coin-landed");

    /// <summary>Seconds that a coin is on its way.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>How a coin goes sideways and up.</summary>
    public (EaseFunc X, EaseFunc Y) Path { get; init; } = (EaseFunc.SineEaseInOut, EaseFunc.SineEaseOut);

    public bool IsAnyFlying => coins.Exists(static coin => coin.Active);

    /// <param name="start">In the world of the counter's canvas.</param>
    public void Fly(Vector3 start)
    {
        if (IsLive) Run(FlyTo(coins.Find(static coin => !coin.Active) ?? AddCoin(), start));
    }

    /// <summary>Sparks at the counter.</summary>
    public void Sparkle() => effect.Play();

    /// <summary>One is there ahead.</summary>
    protected override void OnCreate()
    {
        icon.Add(new Node("CoinsEffect", Rect.Centre(0, 0)) { effect });
        AddCoin();
    }

    protected override void OnDisable()
    {
        foreach (var coin in coins) coin.Active = false;
    }

    private IEnumerator<Wait> FlyTo(Node coin, Vector3 start)
    {
        coin.Position = start;
        coin.Active = true;
        AudioManager.Instance.Play("CoinFlyOne");
        for (float t = 0; t <= Duration;)
        {
            yield return Wait.Frame;
            t += Clock.Delta;
            var end = icon.Position;
            coin.Position = new(Easings.Apply(start.X, end.X, t, Duration, Path.X), Easings.Apply(start.Y, end.Y, t, Duration, Path.Y), end.Z);
        }
        coin.Active = false;
        Sparkle();
        icon.Play(Motions.Hop);
        landed();
    }

    private Node AddCoin()
    {
        var coin = new Node("FlyingCoin", Rect.Centre(46, 46)) { new Image("marks/coin") }.Hidden();
        Node.Add(coin);
        coins.Add(coin);
        return coin;
    }
}
