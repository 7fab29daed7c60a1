namespace Wubbix.Ads;

/// <summary>Draws ads for those who have none of their own, and what the team needs to try them.</summary>
public abstract class AdManagerDebugUI : Component
{
    protected IAnalyticsService? Helper { get; private set; }

    /// <summary>What the manager's object carries; one that draws nothing when it carries none.</summary>
    public static AdManagerDebugUI InitializeDebugUI(AdManager manager, IAnalyticsService helper)
    {
        var ui = manager.Get<AdManagerDebugUI>();
        if (ui is null) manager.Node.Add(ui = new FakeAdManagerDebugUI());
        ui.Initialize(helper);
        return ui;
    }

    /// <param name="height">In pixels; asked again when the window changes.</param>
    public abstract void SetDummyBannerVisibility(bool isVisible, Func<float>? height = null);

    /// <summary>Fills the screen until one of the actions is called, once.</summary>
    /// <param name="info">For testers, who get buttons for all that can happen; players (none) have only the usual way out.</param>
    /// <param name="onSkip">It was left before its reward was earned.</param>
    /// <param name="rewardSeconds">How long a reward is waited for.</param>
    public abstract void ShowDummyAd(string? info, Action onClose, Action? onSkip = null, Action? onFail = null, float rewardSeconds = 0);

    /// <summary>The way out of an ad that stands in for another.</summary>
    public abstract void ShowAdBackupClosePanel();
    public abstract void HideAdBackupClosePanel();

    /// <summary>Whether the panel that tells what is loaded is shown.</summary>
    public abstract void SetTestSuiteMode(bool isOn);
    public abstract bool IsTestSuiteModeOn();

    private void Initialize(IAnalyticsService helper)
    {
        if (Helper is not null) return;
        Log.Message($"InitializingAdManagerDebugUI: type={GetType().Name}");
        Helper = helper;
    }
}
