/*
 * Connects the ad code to the game: it answers questions about the player, and passes requests for
 * music, panels, pet graphics and logs to the managers that own them. It keeps little state
 * itself, namely whether it has hidden the pet and whether returning players may be greeted with
 * an ad. OnPause does nothing until InitAppStateChangeEvents has been called.
 */
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>The game's side of the ads.</summary>
public partial class ApplicationHelper : ApplicationHelperBase, IPaused
{
    private const string DebugNoAdsKey = "DebugNoAds";

    /// <summary>Seconds in the background after which an ad may greet the player.</summary>
    private const float ShortestAbsence = 5;

    /// <summary>
    /// The first is set only when DisableHeavyGraphics itself switched the pet off, so that
    /// EnableHeavyGraphics doesn't bring back one that was hidden for another reason.
    /// </summary>
    private bool hasHiddenPet, greetsReturningPlayers;

    /// <summary>Acts as if the game had been bought without ads.</summary>
    public static bool DebugNoAds
    {
        // Kept in the preferences, so the switch outlasts a restart.
        get => Stage.Current.Preferences.GetInt(DebugNoAdsKey) > 0;
        set => Stage.Current.Preferences.SetInt(DebugNoAdsKey, value ? 1 : 0);
    }

    public override bool IsFirstRun => AppManager.IsFirstRun;
    public override DateTime FirstRunTime => AppManager.FirstRunTime;
    public override DateTime GetCrossPromoReleventStartTime() => AppManager.FirstRunTime;
    public override string PackageName => "com.velmora.wubbix";
    public override string GooglePlayPublicKey => AdNetworkSettings.Current.GooglePlayPublicKey;
    public override string GDPRPublisherId => AdNetworkSettings.Current.PublisherId;
    /// <summary>
    /// Either one is enough; GetAdNotAllowedReason turns it into "no_ads".
    /// </summary>
    public override bool IsNoAdsEnabled => IAPManager.NoAds || DebugNoAds;
    public override bool IsCoppaChild => GateManager.IsCoppaChild();
    public override bool IsSenior => GateManager.IsSenior();
    public override bool IsGDPRPersonalizationApproved() => GateManager.IsGDPRPersonalizationApproved();
    public override bool IsNotificationRegistered => NotifHelper.IsNotificationRegistered();
    public override INotificationProvider? NotificationProvider => NotifHelper.Instance;
    public override string CurrentMusicTrackId => MusicManager.Instance.TrackId;

    /// <summary>From now on an ad may greet players who come back.</summary>
    public override void InitAppStateChangeEvents() => greetsReturningPlayers = true;

    public void OnPause(bool isPaused)
    {
        if (!greetsReturningPlayers || !AppManager.Ready || WubbixManager.Instance is not { } pet) return;
        // The ad is asked for before the date is moved, so the date set on leaving still stands.
        // Leaving at 12:00:00 sets 12:00:05; a return at 12:00:03 asks while that lies ahead, and
        // only then is the date set to 12:00:03.
        if (!isPaused) pet.ShowAppOpenAd("pause");
        pet.SetAppOpenNextAllowedDate(Clock.UtcNow.AddSeconds(isPaused ? ShortestAbsence : 0));
    }

    public override void EnableHeavyGraphics()
    {
        if (hasHiddenPet) WubbixManager.Instance?.EnableSlimeGraphics();
        // Cleared even when there is no pet any more, so a later call won't switch on a pet that
        // this class never hid.
        hasHiddenPet = false;
    }

    public override void DisableHeavyGraphics()
    {
        // A second call finds the graphics off and returns, leaving the flag as the first call set
        // it.
        if (WubbixManager.Instance is not { IsSlimeGraphicsEnabled: true } pet) return;
        hasHiddenPet = true;
        pet.DisableSlimeGraphics();
    }

    public override void SetBusyPanel(bool isOn)
    {
        if (isOn) AppManager.BusyPanelShow(true);
        else AppManager.BusyPanelHide();
    }

    public override void SetBusyPanelButtonAction(Action? action)
    {
        // Null takes the action away again. Without a button the action is dropped, not kept for
        // later.
        if (AppManager.GetBusyPanelButton() is { } button) button.Clicked = action;
    }

    public override void FadeMusicTrack(string nextTrackId)
    {
        if (nextTrackId == MusicManager.Silence) MusicManager.Instance.StopNow();
        else MusicManager.Instance.FadeTo(nextTrackId);
    }

    public static BannerPosition GetBannerPosition() => AdManager.GetBannerPosition();

    /// <summary>
    /// Grows with the width: 15 pixels at 600, 27 at 1080. The cast cuts fractions off, so 750
    /// gives 18.
    /// </summary>
    public override int GetBannerHeightMargin() => (int)(Stage.Screen.Width * 15f / 600);

    public override void OnBannerViewUpdate()
    {
        // The layout is corrected at once, the hand one frame later, so that it is placed by the
        // new positions. Whether a level-up animation runs is asked in that later frame.
        ResizerBase.FixAll();
        // What the tutorial's hand points at has moved.
        GameUtils.DelayedFrameActionInvoke(this, static () =>
        {
            if (!MilestoneProgressionController.IsDuringLevelUpAnimation) FingerPanel.Instance?.BannerUpdated();
        }, 1);
    }

    public override void ShowNotificationNoInternet() => InAppMessage.Show("No internet connection.\nPlease connect and try again.");

    public override Component? AddComponentAdManagerDebug(Node node, ComponentType type)
    {
        // Both pieces guard both edges; the bottom one also leaves the banner out of account. An
        // unknown type adds nothing and returns null.
        ResizeBySafeArea? fitter = type switch
        {
            ComponentType.ResizeBySafeAreaTop => new ResizeBySafeAreaTop { ResizeTop = true, ResizeBottom = true },
            ComponentType.ResizeBySafeAreaBottom => new ResizeBySafeAreaBottom { ResizeTop = true, ResizeBottom = true, IgnoreBanner = true },
            _ => null,
        };
        if (fitter is not null) node.Add(fitter);
        return fitter;
    }

    public override void SendToCrashAnalyticsLog(string message) => AppManager.CrashlyticsLog(message);
    /// <summary>
    /// Without a context this component is named as the source.
    /// </summary>
    public override void LogException(string message, Exception? exception, object? context = null) => AppManager.LogException(message, exception, context ?? this);

    /// <summary>
    /// Reached through SendAnalyticsEvent, which has already dropped repeated reports, so the debug
    /// panel doesn't show those either.
    /// </summary>
    protected override void OnAnalyticsEvent(string eventName, Dictionary<string, object> data, bool sendCountEvent)
    {
        AppManager.AnalyticsEvent(eventName, data, sendCountEvent);
        DebugPanel.ShowAdText(eventName, data);
    }
}
