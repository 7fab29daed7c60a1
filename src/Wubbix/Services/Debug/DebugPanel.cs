/*
 * Measures and shows frame rate, memory, running time, remote test groups and alerts while the
 * game runs. RefreshVisibility decides at creation and after a remote config update whether the
 * panel is there; Update then gathers figures, but only while the sheet is open, and ShowFigures
 * writes them every half second. Alerts and the skip switch are kept by the stage and not by the
 * panel, so static callers can set them before a panel exists. OnCreate picks up alerts that came
 * earlier.
 */
namespace Wubbix.Services;

/// <summary>How the game runs, over everything else. Only on the developers' devices, or when something has to be told to them.</summary>
public sealed partial class DebugPanel : Component, IUpdated, IDragged
{
    private sealed class Switches
    {
        public bool Skip;
        public string Alerts = "";
    }

    /// <summary>A file of this name in the data folder makes this a developer's device.</summary>
    private const string MarkerFile = "Pangr.7719";

    private const string NoAdText = "Ad Flow Debug";
    private const float Interval = .5f, Megabyte = 1_048_576, AdTextLasts = 5;
    private const int TestGroups = 6;

    private float timer, totalFPS;
    private int frames;
    /// <summary>
    /// Holds back only RefreshVisibility; Toggle and Show can still bring the panel back.
    /// </summary>
    private bool swiped;
    private Routine? adTextEnd;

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

    public bool IsActive => Node.Active;

    private static string AlertText => Stage.Current.One<Switches>().Alerts;

    /// <summary>Tells that the game runs in a way in which no player should get it.</summary>
    public static void ShowDevAlert(string alert)
    {
        var switches = Stage.Current.One<Switches>();
        switches.Alerts += switches.Alerts.Length > 0 ? ", " + alert : alert;
        Instance?.ShowAlerts();
    }

    /// <summary>Shows for a moment why there was no ad.</summary>
    /// <param name="name">The event that the analytics are told.</param>
    public static void ShowAdText(string name, IReadOnlyDictionary<string, object> data)
    {
        if (Instance is not { IsActive: true } panel || !data.TryGetValue("flow", out object? flow)) return;
        if (name == "AdNotAllowed") panel.ShowAdText($"{flow} : {data.GetValueOrDefault("reason")}");
        else if (name == "AdNotReady") panel.ShowAdText($"{flow} : Not Ready");
    }

    public void Show(bool show)
    {
        // An alert outweighs the request: with one present, Show(false) leaves the panel active.
        Node.Active = show || AlertText.Length > 0;
        SetRemoteConfigInfo();
    }

    public void Toggle() => Show(!IsActive);

    public void Open()
    {
        DebugInfoPanel.Active = true;
        ShowAge();
        SetRemoteConfigInfo();
    }

    public void Close() => DebugInfoPanel.Active = false;

    public void ToggleVisibility()
    {
        OpenButton.Opacity = OpenButton.Opacity > .5f ? 0 : 1;
        Close();
    }

    public void OpenDebugMenuScreen()
    {
        Close();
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
        Show(false);
    }

    public void OnSkipPointerDown() => SkipPressed = true;
    public void OnSkipPointerUp() => SkipPressed = false;

    public void SetRemoteConfigInfo()
    {
        RCText.Text = FirebaseHelper.IsRemoteConfigReady ? $"RC updated: {FirebaseHelper.GetFetchTime()}" : "RC NOT updated.";
        // Groups that are unset, empty or literally "nothing" get no line. The text was started
        // afresh above, so repeated calls don't add the groups twice.
        for (int i = 1; i <= TestGroups; i++)
            if (FirebaseHelper.GetString($"TestGroup{i}", "nothing") is not ("" or "nothing") and var group) RCText.Text += $"\nTestGroup{i} = {group}";
    }

    public void Update()
    {
        if (!DebugInfoPanel.Active) return;
        timer += Clock.Delta;
        // A frame without elapsed real time adds 0 instead of dividing by zero, yet still counts
        // as a frame.
        totalFPS += Clock.RealDelta > 0 ? 1 / Clock.RealDelta : 0;
        frames++;
        if (timer >= Interval) ShowFigures();
    }

    bool IDragged.Wants(Touch touch) => !touch.IsSideways;
    void IDragged.OnDrag(Touch touch) { }

    void IDragged.OnDragEnd(Touch touch)
    {
        // Only the end points count: a drag that goes up and returns to its start hides nothing.
        if (touch.Position.Y > touch.StartPosition.Y) OnSwipeUp();
    }

    protected override void OnCreate()
    {
        FirebaseHelper.RemoteConfigUpdateAction += RefreshVisibility;
        ShowAlerts();
        RefreshVisibility();
    }

    /// <summary>
    /// The release may not reach a panel that vanishes under the finger, and the switch outlives
    /// the panel, so it is put back here.
    /// </summary>
    protected override void OnDisable() => SkipPressed = false;

    protected override void OnDestroy() => FirebaseHelper.RemoteConfigUpdateAction -= RefreshVisibility;

    private void RefreshVisibility() => Show(!swiped && IsDeveloper);

    private void ShowAlerts()
    {
        if (AlertText.Length == 0) return;
        // Switches on the panel's own node too, as the strip would stay unseen on a device where
        // the panel is hidden.
        Node.Active = DebugAlert.Active = true;
        alerts.Text = "ALERT: " + AlertText;
    }

    private void ShowAdText(string text)
    {
        AdText.Text = text;
        // Without the stop, a text that follows 3 seconds after another would be wiped after 2
        // seconds by the first one's delay.
        adTextEnd?.Stop();
        adTextEnd = Run(GameUtils.DelayedActionInvokeCR(() => AdText.Text = NoAdText, AdTextLasts));
    }

    private void ShowFigures()
    {
        var running = TimeSpan.FromSeconds(Clock.RealTime);
        // This is the mean of the single frames' rates: frames of 10 and 30 ms give (100 + 33.33)
        // / 2 = 66.67, not the 50 of two frames in 40 ms.
        FPSLabel.Text = $"FPS: {totalFPS / frames:0.00}";
        MEMLabel.Text = $"MB: {GC.GetTotalMemory(false) / Megabyte:0.00}";
        // Minutes run on past the hour: 3725 seconds read 62:05.
        TimeLabel.Text = $"Time: {(int)running.TotalMinutes}:{running.Seconds:00}";
        timer = totalFPS = frames = 0;
    }

    private void ShowAge() => AppAgeText.Text = $"Days: {Math.Floor((Clock.UtcNow - AppManager.FirstRunTime).TotalDays)}";
}
