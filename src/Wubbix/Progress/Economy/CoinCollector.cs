namespace Wubbix.Progress;

/// <summary>Credits burst out of what earned them and fly to their counter, which catches up as they land. Whoever pays adds them first.</summary>
public sealed class CoinCollector : MustInit.Item
{
    private const int MinCoins = 8, MaxCoins = 25, MinSum = 100, MaxSum = 1500;
    private const float SumWidth = 200, SumRight = 150, SumUp = 90;

    private static readonly Clip Pop = new Clip()
        .Opacity(0, 1).Scale(0, .3f).Scale(.16f, 1.2f, EaseFunc.CubicEaseOut).Scale(.28f, 1)
        .Y(.28f, 0).Y(1.2f, 70, EaseFunc.SineEaseOut).Opacity(.8f, 1).Opacity(1.2f, 0);

    private readonly Particles credits = new("credits"), landing = new("coin-landed");
    private readonly Label sum = new(new TextStyle(34) { Color = Palette.Paper, Outline = Palette.Ink, OutlineWidth = 85, Weight = 165 });
    private readonly Node source = new("Source", Rect.Centre(0, 0));
    private readonly Node sumPlace;
    private bool isFirst;

    private CoinCollector() => sumPlace = new("CoinsSumText", Rect.Centre(SumWidth, 60)) { sum };

    /// <summary>None before the main scene is set up.</summary>
    public static CoinCollector? Instance => Stage.Current.Scenes.Get<CoinCollector>();

    public static Node Build()
    {
        var collector = new CoinCollector();
        collector.source.Add(collector.credits);
        collector.source.Add(collector.sumPlace);
        return new Node("CoinCollector", Rect.Fill()) { collector, collector.source }.Hidden();
    }

    public bool IsFlying => credits.Count > 0;

    /// <param name="from">What earned them.</param>
    public void Fly(Node from, int sum)
    {
        if (sum == 0 || Stage.Scenes.Get<CreditsPanel>() is not { } counter) return;
        Node.Active = true;
        AudioManager.Instance.Play("RewardCredits");
        source.Position = Node.GetInParents<Canvas>()!.Over(from);
        credits.Target = landing.Node;
        credits.Recipe = credits.Recipe with { Bursts = [new(CountFor(sum))] };
        credits.Clear();
        credits.Stop();
        credits.Play();
        isFirst = true;
        ShowSum(sum);
    }

    public void Hide() => Node.Active = false;

    public override void Init()
    {
        if (Stage.Scenes.Get<CreditsPanel>()?.Node.Find("CreditIcon") is { } icon) icon.Add(new Node("CoinsEffect", Rect.Centre(0, 0)) { landing });
        credits.Landed += OnLanded;
    }

    protected override void OnDisable()
    {
        if (IsFlying) CatchUp();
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
        sum.Text = $"+{amount}";
        sumPlace.Play(Pop);
    }

    private void OnLanded()
    {
        AudioManager.Instance.Play("SingleCoin");
        if (isFirst) landing.Play();
        isFirst = false;
        Stage.Scenes.Get<CreditsPanel>()?.Animator.Fire(CreditsPanel.POP);
        CatchUp();
    }

    private static void CatchUp() => Economics.Instance.AddCredits(0, "other", showAnimation: true);
}
