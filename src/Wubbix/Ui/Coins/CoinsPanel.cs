using System.Numerics;

namespace Wubbix.Ui;

/// <summary>The player's coins in the top bar, and whatever flies there.</summary>
public sealed class CoinsPanel : Component
{
    /// <summary>Longer numbers would run under the milestone badge.</summary>
    private const float WidestNumber = 124;

    private static readonly Choreography CounterMoves = new Choreography().Start("Shown", Motions.SlapOn);

    private readonly List<PlusCoins> allPlusCoins = [];
    private readonly Node coinIcon = new("CoinIcon", Rect.Left(60, 60).PivotAt(.5f, .5f).Shift(7, 0)) { new Image("marks/coin") };
    private readonly FlyingCoins flyingCoins;
    private Node? home;
    private int homeIndex, forwardCount;

    private CoinsPanel() => flyingCoins = new(coinIcon, () => Refresh(skipAnim: false));

    /// <summary>None before the top bar is there.</summary>
    public static CoinsPanel? Instance => Stage.Current.Scenes.Get<CoinsPanel>();

    public CreditTextView CoinsText { get; } = new();

    /// <summary>Seconds that a single coin is on its way.</summary>
    public float OneCoinFlyDuration { get => flyingCoins.Duration; set => flyingCoins.Duration = value; }

    /// <summary>Coins that are the player's already, and that a popup has yet to tell of. The counter leaves them out until then.</summary>
    public int Untold { get; set; }

    /// <summary>The counter's usual place on a full canvas.</summary>
    public static Rect InTopBar() => Rect.At(new(0, 1), 100, 44).Shift(35, -66);

    /// <summary>An area for all that flies, as large as its parent; the counter itself grows to the right with its number.</summary>
    /// <param name="counter">Of this place, the left edge and the height count.</param>
    public static CoinsPanel Build(Rect counter)
    {
        var panel = new CoinsPanel();
        var amount = new Label("0", TextStyle.Number with { Align = TextAlign.Left, SmallestSize = 11 });
        panel.coinIcon.Add(new OutsideLayout());
        _ = new Node("CoinsPanel", Rect.Fill())
        {
            panel, panel.flyingCoins,
            new Node("Counter", counter.PivotAt(0, .5f))
            {
                new Animator(CounterMoves), new Paper(PaperStyle.Pill), new Row { FitsWidth = true, Padding = new(43, 0, 21, 0), Align = new(0, .5f) },
                new Node("CoinsText", Rect.Centre(10, 40)) { amount, new FitText(amount) { Widest = WidestNumber }, panel.CoinsText },
                panel.coinIcon,
            },
        };
        return panel;
    }

    public void Init()
    {
        if (allPlusCoins.Count == 0) AddPlusCoins();
    }

    public void Show()
    {
        Node.Active = true;
        // Coins on their way count when they arrive.
        if (!flyingCoins.IsAnyFlying && !allPlusCoins.Exists(static label => label.Node.Active)) Refresh(skipAnim: true);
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

    public void Refresh(bool skipAnim) => CoinsText.Set(UserData.Coins - Untold, skipAnim);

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
        // Panels show it while they close, and must not stay for it.
        if (IsLive) AppManager.Try(() => flyingCoins.Fly(coinIcon.GetInParents<Canvas>()!.Over(from)));
    }

    protected override void OnCreate() => Init();

    protected override void OnDisable()
    {
        Untold = 0;
        foreach (var label in allPlusCoins) label.Hide();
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
