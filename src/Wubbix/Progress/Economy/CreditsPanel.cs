/*
 * Builds the strip of counters and round buttons and hands out its pieces for other code to fill
 * and switch. The constructor makes those that are exposed as properties, then Build arranges them
 * in the node tree and leaves the strip inactive. Movement runs through Animator: CoinCollector,
 * for one, fires POP for each coin that lands.
 */
namespace Wubbix.Progress;

/// <summary>The strip at the top with the player's credits and energy. <see cref="Economics"/> decides what of it is shown.</summary>
public sealed class CreditsPanel : Component
{
    /// <summary>
    /// The first two are triggers for a single hop; IS_ACTIVE is a state that keeps its clip
    /// looping while it holds.
    /// </summary>
    public const string POP = "Pop", ENERGY_POP = "EnergyPop", IS_ACTIVE = "IsActive";

    /// <summary>
    /// Shared by the pill and the text in it, so both keep the same height.
    /// </summary>
    private const float PillHeight = 44;

    private static readonly TextStyle Amount = TextStyle.Number with { Align = TextAlign.Left };
    private static readonly TextStyle Time = TextStyle.Small with { Color = Palette.Paper, Steady = true };

    /// <summary>
    /// Separate layers let credits and energy hop at the same time. The swaying of the credit icon
    /// only turns it while the hop only scales it, so these two don't disturb each other.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .On(POP, Hop("CreditIcon")).Then("Idle")
        .Layer("Energy").On(ENERGY_POP, Hop("EnergyIcon")).Then("Idle")
        .Layer("Slime").While(IS_ACTIVE, new Clip().Of("CreditIcon").Turn(.15f, 7).Turn(.45f, -7).Turn(.6f, 0).Loop());

    public Animator Animator { get; } = new(Moves);
    public CreditTextView CreditText { get; } = new();
    public CreditTextView EnergyText { get; } = new() { Sfx = false };

    /// <summary>Time to the next refill.</summary>
    public Label EnergyTimer { get; } = new("00:00", Time);

    public LevelPanel Level { get; } = LevelPanel.Build();
    public Node EnergyTimerPanel { get; }
    public Node Energy { get; }
    public Node Background { get; } = new("InfoPanelBG", Rect.Fill()) { new TouchArea() };
    public Node GetCoinsButton { get; }
    public Node MissionsIcon { get; }
    public Node AboutButton { get; }

    private CreditsPanel()
    {
        // The smallest button gets a margin of 10 around it; the two larger ones go without.
        GetCoinsButton = Round("GetCoinsBtn", 42, "marks/plus", 10);
        MissionsIcon = Round("MissionsIcon", 56, "icons/missions");
        AboutButton = Round("AboutShowBtn", 56, "icons/gear");
        // Must be made before Energy, which takes it in as the node beside its text.
        EnergyTimerPanel = new Node("EnergyTimerPanel", Rect.Centre(62, 28)) { new Paper(PaperStyle.Toast), new Node("EnergyTimer", Rect.Fill()) { EnergyTimer } };
        Energy = Counter("Energy", "EnergyText", EnergyText, "EnergyIcon", "tools/energy-drink", EnergyTimerPanel);
    }

    /// <summary>Hidden until a screen asks for it. What its buttons open is up to those who own it.</summary>
    public static CreditsPanel Build()
    {
        var panel = new CreditsPanel();
        // The node needn't be kept: the panel is a component of it, so it is reached through
        // panel.Node below.
        _ = new Node("InfoPanel", Rect.Top(110))
        {
            panel, panel.Animator, new InfoPanel(), panel.Background,
            new Node("Counters", Rect.Fill(40, 38, 0, 16))
            {
                new Row(50) { Align = new(0, .5f) },
                Counter("CoinsPanel", "CreditText", panel.CreditText, "CreditIcon", "marks/credit", panel.GetCoinsButton), panel.Energy,
            },
            new Node("Ways", Rect.Bottom(60).Shift(40, -54)) { new Row(16) { Align = new(0, .5f) }, panel.Level.Node, panel.MissionsIcon, panel.AboutButton },
        };
        panel.Node.Active = false;
        return panel;
    }

    /// <summary>
    /// The icon hangs over the pill's left end and stays out of the row. It is 62 wide with its
    /// centre 4 inside the edge, so it reaches 35 in, and the row's padding of 42 keeps the text
    /// clear of it.
    /// </summary>
    private static Node Counter(string name, string textName, CreditTextView text, string iconName, string icon, Node beside)
    {
        // The same label is shown and given to FitText, which sizes the node by it.
        var amount = new Label("0", Amount);
        return new Node(name, Rect.Centre(120, PillHeight))
        {
            new Paper(PaperStyle.Pill), new Row(12) { FitsWidth = true, Padding = new(42, 0, 8, 0), Align = new(0, .5f) },
            new Node(textName, Rect.Centre(10, PillHeight)) { amount, new FitText(amount) { Margin = 4 }, text },
            beside,
            new Node(iconName, Rect.Left(62, 62).PivotAt(.5f, .5f).Shift(4, 0)) { new Image(icon), new OutsideLayout() },
        };
    }

    private static Node Round(string name, float size, string icon, float reach = 0) => new(name, Rect.Centre(size, size))
    {
        new Image(icon), new Button { Margin = reach }, new ButtonSound(),
    };

    /// <summary>
    /// Takes the name of an icon node made in Counter, so renaming one there stops its hop;
    /// CoinCollector looks up "CreditIcon" as well.
    /// </summary>
    private static Clip Hop(string icon) => new Clip().Of(icon).Scale(.06f, 1.2f, EaseFunc.QuadraticEaseOut).Scale(.25f, 1);
}
