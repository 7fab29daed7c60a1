using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>The tabs that lead to the pet's rooms. Four of them show a need, which pays when it is satisfied.</summary>
public sealed partial class BottomMenu : ResizerBase, IUpdated
{
    /// <summary>A row of four fills the screen, a row of five has to be smaller.</summary>
    public const float FiveTabsScale = .78f;

    /// <summary>From tab to tab in a row of five.</summary>
    public const float TabPitch = 112;

    public const float Height = 118;

    private readonly Node anchor = new("BottomMenuAnchor", Rect.Bottom(Canvas.BoardWidth, Height));
    private readonly Node energyDrinkPos = new("EnergyDrinkPos", Rect.Centre(0, 0).Shift(-4, 167));
    private readonly TabStrip strip = TabStrip.Build();
    private int tabAdFlowDelay;

    public BottomMenu()
    {
        debugChangers = BuildDebugChangers();
        MenuButtonPlay = Tab("Play", "icons/ball", new(0xFFFFE0D6), WubbixManager.State.Play);
        MenuButtonEat = Tab("Eat", "food/apple", new(0xFFFFE0D6), WubbixManager.State.Eat);
        MenuButtonWash = Tab("Wash", "tools/sponge", new(0xFFFFEDBF), WubbixManager.State.Wash);
        MenuButtonSleep = Tab("Sleep", "icons/moon", new(0xFFECDCEC), WubbixManager.State.Sleep);
        MenuButtonDress = Tab("Dress", "accessories/bow", new(0xFFFFDDE5), WubbixManager.State.Dress);
    }

    /// <summary>None until its scene is there.</summary>
    public static BottomMenu? Instance => Stage.Current.Scenes.Get<BottomMenu>();

    public BottomMenuButton MenuButtonPlay { get; }
    public BottomMenuButton MenuButtonEat { get; }
    public BottomMenuButton MenuButtonWash { get; }
    public BottomMenuButton MenuButtonSleep { get; }
    public BottomMenuButton MenuButtonDress { get; }

    public bool IsActive { get => Node.ActiveInScene; set => Node.Active = value; }

    /// <summary>1 has a tab for the dress room; 0 leads there from the sleep room.</summary>
    public int Mode { get; private set; } = 1;

    private IEnumerable<BottomMenuButton> Tabs => [MenuButtonPlay, MenuButtonEat, MenuButtonWash, MenuButtonSleep, MenuButtonDress];
    private int TabCount => Mode == 0 ? 4 : 5;

    public static Node Build()
    {
        var menu = new BottomMenu();
        var row = new Node("Tabs", Rect.Fill()) { new Row { Align = new(.5f, 0) } };
        foreach (var tab in menu.Tabs) row.Add(tab.Node);
        menu.MenuButtonSleep.ButtonHolder.Add(menu.energyDrinkPos);
        menu.anchor.Add(menu.strip.Node);
        menu.anchor.Add(row);
        return new("BottomMenu", Rect.Bottom(Height)) { menu, menu.anchor, menu.debugChangers };
    }

    // ---- layout

    /// <summary>Reads how the bar is laid out; that holds until the next start.</summary>
    public void InitMode()
    {
        Mode = FirebaseHelper.GetInt("BottomMenuMode", 1);
        tabAdFlowDelay = FirebaseHelper.GetInt("TabAdFlowDelay", 2);
        Fix();
        SetOnboardingState();
    }

    public override void Fix()
    {
        float scale = Mode == 1 ? FiveTabsScale : 1;
        anchor.Scale = scale;
        anchor.Rect!.SizeDelta = new(Canvas.BoardWidth / scale, Height / scale);
        MenuButtonDress.Node.Active = Mode != 0;
    }

    /// <summary>Shows the tabs that the player knows already.</summary>
    public void SetOnboardingState()
    {
        var step = UserData.OnboardingState;
        int shown = step switch
        {
            < PetOnboardingState.FirstPlay => 0,
            PetOnboardingState.FirstPlay => 1,
            PetOnboardingState.FirstFeed => 2,
            PetOnboardingState.FirstWash => 3,
            PetOnboardingState.FirstSleep => 4,
            _ => TabCount,
        };
        int at = 0;
        foreach (var tab in Tabs) tab.IsActive = at++ < shown;
        strip.Show(shown, TabCount);
        if (shown > 0) Set(WubbixManager.Instance?.GetAppState() ?? WubbixManager.State.Play);
    }

    /// <summary>Marks the tab of the room that the pet is in.</summary>
    public void Set(WubbixManager.State state)
    {
        MenuButtonPlay.SetSelected(state == WubbixManager.State.Play);
        MenuButtonEat.SetSelected(state == WubbixManager.State.Eat);
        MenuButtonWash.SetSelected(state == WubbixManager.State.Wash);
        MenuButtonSleep.SetSelected(state == WubbixManager.State.Sleep);
        if (GetButtonPos(state) is { } tab) FingerPanel.Instance?.StopPointingAt(tab.ButtonHolder);
        ShowFinger();
    }

    /// <summary>The tab of a room; the tokens of the next milestone fly from there.</summary>
    public BottomMenuButton? GetButtonPos(WubbixManager.State state) => state switch
    {
        WubbixManager.State.Play => MenuButtonPlay,
        WubbixManager.State.Eat => MenuButtonEat,
        WubbixManager.State.Wash => MenuButtonWash,
        WubbixManager.State.Sleep => MenuButtonSleep,
        WubbixManager.State.Dress => MenuButtonDress,
        _ => null,
    };

    /// <summary>Where the energy drink stands.</summary>
    public Node GetEnergyDrinkPos() => energyDrinkPos;

    /// <summary>Counts what is new and not yet looked at, on whatever leads to the dress room.</summary>
    public void SetCountNewBadge()
    {
        if (Mode == 0) SleepRoomMenu.Instance?.SetCountNewBadge();
        else MenuButtonDress.SetCountNewBadge();
    }

    // ---- life

    public void Update()
    {
        // Else nobody would see them move and the coins fly.
        if (!WubbixManager.IsCovered) SetGauges(ease: true);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ModalPanel.OnDisableAction += OnPopupClose;
    }

    protected override void OnDisable() => ModalPanel.OnDisableAction -= OnPopupClose;

    private BottomMenuButton Tab(string name, string icon, SKColor ground, WubbixManager.State state) =>
        BottomMenuButton.Build(name, icon, ground, state != WubbixManager.State.Dress, () => OnPressToggle(state));
}
