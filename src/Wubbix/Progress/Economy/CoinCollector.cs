using System.Numerics;

namespace Wubbix.Progress;

/// <summary>Credits burst out of what earned them and fly to their counter, which catches up as they land. Whoever pays adds them first.</summary>
public sealed class CoinCollector : MustInit.Item
{
    private const int MinCoins = 8, MaxCoins = 25, MinSum = 100, MaxSum = 1500;
    private const float CoinInterval = .05f, XJitter = 120, YJitter = 70;
    private const float SumWidth = 200, SumRight = 150, SumUp = 90;

    private static readonly Clip Pop = new Clip()
        .Opacity(0, 1).Scale(0, .3f).Scale(.16f, 1.2f, EaseFunc.CubicEaseOut).Scale(.28f, 1)
        .Y(0, 0).Y(.28f, 0).Y(1.2f, 70, EaseFunc.SineEaseOut).Opacity(.8f, 1).Opacity(1.2f, 0);

    private readonly FlyingCoin[] coins = new FlyingCoin[MaxCoins];
    private readonly Particles landing = new("gems-landing");
    private readonly Label sum = new(new TextStyle(34) { Color = Palette.Paper, Outline = Palette.Ink, OutlineWidth = 85, Weight = 165 });
    private readonly Node source = new("Source", Rect.Centre(0, 0));
    private readonly Node sumPlace;
    private float burstDuration;

    private CoinCollector() => sumPlace = new("CoinsSumText", Rect.Centre(SumWidth, 60)) { sum };

    /// <summary>None before the main scene is set up.</summary>
    public static CoinCollector? Instance => Stage.Current.Scenes.Get<CoinCollector>();

    public static Node Build()
    {
        var collector = new CoinCollector();
        var node = new Node("CoinCollector", Rect.Fill()) { collector }.Hidden();
        for (int i = 0; i < MaxCoins; i++) node.Add((collector.coins[i] = FlyingCoin.Build()).Node);
        collector.source.Add(collector.sumPlace);
        node.Add(collector.source);
        return node;
    }

    public bool IsFlying => Array.Exists(coins, static coin => coin.IsLive);

    /// <summary>Seconds in which the coins leave one after the other; -1 once the first has landed.</summary>
    public static float Duration => Instance is { } collector && collector.coins[0].IsLive ? collector.burstDuration : -1;

    /// <param name="from">What earned them. Panels show it while they close, and must not stay for it.</param>
    public void Fly(Node from, int sum) => AppManager.Try(() => Burst(from, sum));

    private void Burst(Node from, int sum)
    {
        if (sum == 0 || Stage.Scenes.Get<CreditsPanel>() is not { } counter) return;
        Node.Active = true;
        AudioManager.Instance.Play("RewardCredits");
        source.Position = Node.GetInParents<Canvas>()!.Over(from);
        int count = CountFor(sum);
        burstDuration = CoinInterval * count;
        SparkleForEach(count);
        for (int i = 0; i < count; i++) coins[i].Fly(source.LocalPosition + Jitter(), landing.Node, CoinInterval * i);
        ShowSum(sum);
    }

    /// <summary>The counter does so from the first that lands to the last.</summary>
    private void SparkleForEach(int count)
    {
        var bursts = landing.Recipe.Bursts.Select(burst => burst with { Cycles = count, Interval = CoinInterval });
        landing.Recipe = landing.Recipe with { Duration = burstDuration, Bursts = [.. bursts] };
    }

    public void Hide() => Node.Active = false;

    public override void Init()
    {
        if (Stage.Scenes.Get<CreditsPanel>()?.Node.Find("CreditIcon") is { } icon) icon.Add(new Node("CoinsEffect", Rect.Centre(0, 0)) { landing });
        foreach (var coin in coins) coin.Landed += OnLanded;
    }

    protected override void OnDisable()
    {
        bool wasFlying = false;
        foreach (var coin in coins) wasFlying |= coin.Hide();
        if (wasFlying) CatchUp();
    }

    /// <summary>The more is paid, the more fly.</summary>
    public static int CountFor(int sum) => sum switch
    {
        <= MinSum => MinCoins,
        >= MaxSum => MaxCoins,
        _ => MinCoins + (int)MathF.Round((float)(sum - MinSum) / (MaxSum - MinSum) * (MaxCoins - MinCoins)),
    };

    /// <summary>Beside what earned it, but never beyond the edge of the screen.</summary>
    private void ShowSum(int amount)
    {
        float room = (Node.Rect!.Width - SumWidth) / 2 - source.LocalPosition.X;
        sumPlace.Rect!.Position = new(MathF.Min(SumRight, room), SumUp);
        sum.Text = "+" + Economics.FormatCredit(amount);
        sumPlace.Play(Pop);
    }

    private Vector3 Jitter() => new(XJitter * (2 * Stage.Random.NextSingle() - 1), YJitter * (2 * Stage.Random.NextSingle() - 1), 0);

    private void OnLanded(FlyingCoin coin)
    {
        AudioManager.Instance.Play("SingleCoin");
        if (coin == coins[0]) landing.Play();
        Stage.Scenes.Get<CreditsPanel>()?.Animator.Fire(CreditsPanel.POP);
        CatchUp();
    }

    private static void CatchUp() => Economics.Instance.AddCredits(0, "other", showAnimation: true);
}
