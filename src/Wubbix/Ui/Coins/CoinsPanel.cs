using System.Numerics;

namespace Wubbix.Ui;

/// <summary>The player's coins in the top bar, and whatever flies there.</summary>
public sealed class CoinsPanel : Component
{
    private static readonly Choreography CounterMoves = new Choreography().Start("Shown", Motions.SlapOn);

    private readonly List<Node> allFlyingCoins = [];
    private readonly List<PlusCoins> allPlusCoins = [];
    private readonly Node coinIcon = new("CoinIcon", Rect.Left(60, 60).PivotAt(.5f, .5f).Shift(7, 0)) { new Image("marks/coin") };
    private readonly Particles coinsEffect = new("coin-landed");
    private Node? home;
    private int homeIndex, forwardCount;

    /// <summary>None before the top bar is there.</summary>
    public static CoinsPanel? Instance => Stage.Current.Scenes.Get<CoinsPanel>();

    public CreditTextView CoinsText { get; } = new();

    /// <summary>Seconds that a single coin is on its way.</summary>
    public float OneCoinFlyDuration { get; set; } = 1;

    /// <summary>The counter's usual place on a full canvas.</summary>
    public static Rect InTopBar() => Rect.At(new(0, 1), 100, 44).Shift(35, -66);

    /// <summary>An area for all that flies, as large as its parent; the counter itself grows to the right with its number.</summary>
    /// <param name="counter">Of this place, the left edge and the height count.</param>
    public static CoinsPanel Build(Rect counter)
    {
        var panel = new CoinsPanel();
        var amount = new Label("0", TextStyle.Number with { Align = TextAlign.Left });
        panel.coinIcon.Add(new OutsideLayout());
        panel.coinIcon.Add(new Node("CoinsEffect", Rect.Centre(0, 0)) { panel.coinsEffect });
        _ = new Node("CoinsPanel", Rect.Fill())
        {
            panel,
            new Node("Counter", counter.PivotAt(0, .5f))
            {
                new Animator(CounterMoves), new Paper(PaperStyle.Pill), new Row { FitsWidth = true, Padding = new(43, 0, 21, 0), Align = new(0, .5f) },
                new Node("CoinsText", Rect.Centre(10, 40)) { amount, new FitText(amount), panel.CoinsText },
                panel.coinIcon,
            },
        };
        return panel;
    }

    public void Init()
    {
        if (allFlyingCoins.Count > 0) return;
        AddFlyingCoin();
        AddPlusCoins();
    }

    public void Show()
    {
        Node.Active = true;
        // Coins on their way count when they arrive.
        if (!allFlyingCoins.Exists(IsFlying) && !allPlusCoins.Exists(static label => IsFlying(label.Node))) Refresh(skipAnim: true);

        static bool IsFlying(Node coin) => coin.Active;
    }

    /// <summary>Stands before the popups until <see cref="GoBack"/>.</summary>
    public void ComeForward()
    {
        if (forwardCount++ > 0 || CommonUIManager.CoinsInFront is not { } front) return;
        (home, homeIndex) = (Node.Parent!, Node.Index);
        Node.MoveTo(front, keepWorldPlace: false);
    }

    public void GoBack()
    {
        if (--forwardCount > 0 || home is null || home.IsGone || IsGone) return;
        Node.MoveTo(home, keepWorldPlace: false);
        Node.Index = homeIndex;
        home = null;
    }

    public void Refresh(bool skipAnim) => CoinsText.Set(UserData.Coins, skipAnim);

    public void Hide()
    {
        Init();
        Node.Active = false;
    }

    /// <summary>Shows "+N" at a place of the world; its coin then flies to the counter.</summary>
    public void PlusCoinsFly(Vector3 pos, int sum) =>
        (allPlusCoins.Find(static label => !label.Node.Active) ?? AddPlusCoins()).Show(sum, pos);

    /// <summary>A coin flies from something on the screen to the counter, which then counts up.</summary>
    public void OneCoinFly(Node from)
    {
        if (IsLive) Run(Fly(allFlyingCoins.Find(static coin => !coin.Active) ?? AddFlyingCoin(), from));
    }

    protected override void OnCreate() => Init();

    protected override void OnDisable()
    {
        foreach (var coin in allFlyingCoins) coin.Active = false;
        foreach (var label in allPlusCoins) label.Hide();
    }

    private IEnumerator<Wait> Fly(Node coin, Node from)
    {
        var start = coinIcon.GetInParents<Canvas>()!.Over(from);
        coin.Position = start;
        coin.Active = true;
        AudioManager.Instance.Play("CoinFlyOne");
        for (float t = 0; t <= OneCoinFlyDuration;)
        {
            yield return Wait.Frame;
            t += Clock.Delta;
            var end = coinIcon.Position;
            coin.Position = new(
                Easings.Apply(start.X, end.X, t, OneCoinFlyDuration, EaseFunc.SineEaseInOut),
                Easings.Apply(start.Y, end.Y, t, OneCoinFlyDuration, EaseFunc.SineEaseOut), end.Z);
        }
        coin.Active = false;
        coinsEffect.Play();
        coinIcon.Play(Motions.Hop);
        Refresh(skipAnim: false);
    }

    private Node AddFlyingCoin()
    {
        var coin = new Node("FlyingCoin", Rect.Centre(46, 46)) { new Image("marks/coin") };
        coin.Active = false;
        Node.Add(coin);
        allFlyingCoins.Add(coin);
        return coin;
    }

    private PlusCoins AddPlusCoins()
    {
        var label = PlusCoins.Build(this);
        label.Hide();
        Node.Add(label.Node);
        allPlusCoins.Add(label);
        return label;
    }
}
