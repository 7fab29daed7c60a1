using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>How the game runs, over everything else. Only on the developers' devices.</summary>
public sealed class DebugPanel : Component, IUpdated
{
    private sealed class Switches
    {
        public bool Skip;
    }

    /// <summary>A file of this name in the data folder makes this a developer's device.</summary>
    private const string MarkerFile = "Pangr.7719";

    private const float Interval = .5f, Megabyte = 1_048_576;

    private static readonly TextStyle Text = new(13) { Weight = 130, Color = Palette.Paper, Align = TextAlign.Left };

    private static readonly PaperStyle Ground = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 24), new Cut(Palette.Plum, Palette.DeepPlum)));

    private readonly Label FPSLabel = new(Text), MEMLabel = new(Text), TimeLabel = new(Text), AppAgeText = new(Text), RCText = new(Text with { SmallestSize = 9 });
    private readonly Fade openButton = new();
    private readonly Node DebugInfoPanel;
    private float timer, totalFPS;
    private int frames;
    private bool swiped;

    private DebugPanel() => DebugInfoPanel = new Node("DebugInfoPanel", Rect.Top(310, 256).Shift(0, -30))
    {
        new Paper(Ground), new TouchArea(),
        Line(0, FPSLabel), Line(1, MEMLabel), Line(2, TimeLabel), Line(3, AppAgeText), Line(4, RCText),
        PaperButton.Quiet("Menu", Rect.Bottom(132, 44).Shift(-73, 70), "Menu", OpenDebugMenuScreen), PaperButton.Quiet("Day", Rect.Bottom(132, 44).Shift(73, 70), "+day", PromoteUser1Day),
        BuildSkip(), PaperButton.Quiet("Hide", Rect.Bottom(132, 44).Shift(73, 14), "Hide", OnSwipeUp),
    }.Hidden();

    /// <summary>None until the common screens are there.</summary>
    public static DebugPanel? Instance => Stage.Current.Scenes.Get<DebugPanel>();

    /// <summary>The panel's skip button is held: long animations are cut short.</summary>
    public static bool SkipPressed
    {
        get => Stage.Current.One<Switches>().Skip;
        set => Stage.Current.One<Switches>().Skip = value;
    }

    public static bool IsDeveloper =>
        File.Exists(Path.Combine(Stage.Current.DataFolder, MarkerFile)) || FirebaseHelper.GetString("DebugDevices", "").Contains(AppManager.DeviceId, StringComparison.Ordinal);

    public static Node Build()
    {
        var panel = new DebugPanel();
        return new("DebugPanel", Rect.Fill())
        {
            panel, panel.DebugInfoPanel,
            new Node("OpenButton", Rect.Top(62, 26).Shift(-84, 0)) { panel.openButton, new Paper(Cinema.Tape), new Node("Patch", Rect.Centre(48, 20)) { new Paper(Cinema.TapePatch), new Label("Debug", Text with { Size = 11, Align = TextAlign.Centre }) }, new Button(panel.Toggle) },
        };
    }

    public void Update()
    {
        if (!DebugInfoPanel.Active) return;
        timer += Clock.Delta;
        totalFPS += Clock.RealDelta > 0 ? 1 / Clock.RealDelta : 0;
        frames++;
        if (timer >= Interval) ShowFigures();
    }

    public void ToggleVisibility()
    {
        openButton.Opacity = openButton.Opacity > .5f ? 0 : 1;
        DebugInfoPanel.Active = false;
    }

    public void OpenDebugMenuScreen()
    {
        DebugInfoPanel.Active = false;
        CommonUIManager.DebugMenuScreen?.Show();
    }

    public void PromoteUser1Day()
    {
        AppManager.PromoteUserTime(24);
        ShowAge();
    }

    /// <summary>Until the next start.</summary>
    public void OnSwipeUp()
    {
        Log.Message("Hiding Debug Panel");
        swiped = true;
        RefreshVisibility();
    }

    protected override void OnCreate()
    {
        FirebaseHelper.RemoteConfigUpdateAction += RefreshVisibility;
        RefreshVisibility();
    }

    protected override void OnDestroy() => FirebaseHelper.RemoteConfigUpdateAction -= RefreshVisibility;

    private void RefreshVisibility() => Node.Active = !swiped && IsDeveloper;

    public void Toggle()
    {
        DebugInfoPanel.Active = !DebugInfoPanel.Active;
        ShowAge();
        SetRemoteConfigInfo();
    }

    private void ShowFigures()
    {
        var running = TimeSpan.FromSeconds(Clock.RealTime);
        FPSLabel.Text = $"FPS: {totalFPS / frames:0.00}";
        MEMLabel.Text = $"MB: {GC.GetTotalMemory(false) / Megabyte:0.00}";
        TimeLabel.Text = $"Time: {(int)running.TotalMinutes}:{running.Seconds:00}";
        timer = totalFPS = frames = 0;
    }

    private void ShowAge() => AppAgeText.Text = $"Days: {Math.Floor((Clock.UtcNow - AppManager.FirstRunTime).TotalDays)}";

    private void SetRemoteConfigInfo() => RCText.Text = FirebaseHelper.IsRemoteConfigReady ? $"RC updated: {FirebaseHelper.GetFetchTime()}" : "RC NOT updated.";

    private static Node Line(int at, Label label) => new("Line", Rect.Top(260, 22).Shift(0, -14 - at * 24)) { label };

    private static Node BuildSkip()
    {
        var skip = PaperButton.Quiet("Skip", Rect.Bottom(132, 44).Shift(-73, 14), "Hold: skip", static () => { });
        skip.Add(new SkipHolder());
        return skip;
    }

    private sealed class SkipHolder : Component, IPressed
    {
        void IPressed.OnPress(Touch touch) => SkipPressed = true;
        void IPressed.OnRelease(Touch touch) => SkipPressed = false;
        protected override void OnDisable() => SkipPressed = false;
    }
}
