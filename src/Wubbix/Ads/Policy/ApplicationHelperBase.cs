using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>What the ads have to know of the game, and what they borrow from it. The ad manager itself knows no game.</summary>
public abstract class ApplicationHelperBase : Component, IAnalyticsService
{
    /// <summary>What keeps a piece away from notches.</summary>
    public enum ComponentType
    {
        ResizeBySafeAreaBottom = 0,
        ResizeBySafeAreaTop = 1,
    }

    private readonly HandleDuplicatedEvent duplicates = new();
    private IReadOnlyDictionary<AdFlow, AdType> flowToAdMapping = new Dictionary<AdFlow, AdType>();

    public abstract bool IsFirstRun { get; }

    /// <summary>UTC</summary>
    public abstract DateTime FirstRunTime { get; }

    /// <summary>UTC; ads for our other games count their delay from here.</summary>
    public abstract DateTime GetCrossPromoReleventStartTime();

    /// <summary>The game's name in the stores.</summary>
    public abstract string PackageName { get; }

    /// <summary>Proves that a receipt comes from the store.</summary>
    public abstract string GooglePlayPublicKey { get; }

    /// <summary>Asked for by those who tell whether consent is needed.</summary>
    public abstract string GDPRPublisherId { get; }

    public abstract bool IsNoAdsEnabled { get; }
    public abstract bool IsCoppaChild { get; }
    public abstract bool IsSenior { get; }
    public abstract bool IsGDPRPersonalizationApproved();

    /// <summary>Devices that want to be asked before a player may be followed are asked here.</summary>
    public virtual void PromptAttPanel() { }

    /// <summary>The player has been asked about notifications.</summary>
    public virtual bool IsNotificationRegistered => false;

    public virtual INotificationProvider? NotificationProvider => null;
    public abstract string CurrentMusicTrackId { get; }

    /// <summary>Which kind of ad belongs to which occasion.</summary>
    public abstract IReadOnlyDictionary<AdFlow, AdType> GenerateFlowToAdMapping();

    public abstract IAdNetwork? GetStandardAdNetwork(bool isMature);
    public virtual IAdNetwork? GetSecondaryAdNetwork(bool isMature) => null;
    public virtual IAdNetwork? GetCrossPromotionNetwork(bool isMature) => null;
    public virtual IAdNetwork? GetRequestCrossPromotionNetwork() => null;
    public abstract IAdNetwork? SelectBannerNetwork(IAdNetwork? main, IAdNetwork? secondary, bool isAdReadyRequired);

    /// <summary>The game's own reason against an ad now; empty when there is none.</summary>
    public abstract string GetAdNotAllowedReason(AdFlow flow);

    /// <summary>The occasion's own reason against an ad now; empty when there is none.</summary>
    /// <param name="performChanges">This is a real request: it counts.</param>
    public abstract string RequestAdByFlow(AdFlow flow, bool performChanges, IAdNetwork? readyNet);

    /// <summary>Who takes over when the occasion is refused; the same occasion when nobody does.</summary>
    public abstract AdFlow GetBackupFlow(AdFlow flow, string reason);

    /// <summary>Readies the countdowns of the occasions.</summary>
    public abstract void InitializeAds(bool isNewUser);

    public abstract bool IsFlowSecondary(AdFlow flow);
    public abstract bool IsFlowCrossPromo(AdFlow flow);
    public abstract bool IsFlowRequestCrossPromo(AdFlow flow);
    public virtual AdFlow? GetCrossPromoAlternativeFlow(AdType type) => null;
    public virtual bool IsActingAsRewarded(AdFlow flow) => false;

    public abstract void InitAppStateChangeEvents();
    public abstract void EnableHeavyGraphics();
    public abstract void DisableHeavyGraphics();
    public abstract void SetBusyPanel(bool isOn);

    /// <summary>What a tap on the busy panel does; nothing without an action.</summary>
    public virtual void SetBusyPanelButtonAction(Action? action) { }

    /// <summary><see cref="MusicManager.Silence"/> stops the music at once.</summary>
    public abstract void FadeMusicTrack(string nextTrackId);

    /// <summary>In pixels of the screen.</summary>
    public abstract int GetBannerHeightMargin();

    /// <summary>The banner has come, gone or changed.</summary>
    public abstract void OnBannerViewUpdate();

    public virtual void PostAdHandler(AdType type, bool isSecondary, bool isCross, AdResult result) { }
    public virtual void Cancel(AdFlow flow) => Log.Message($"{Node.Name}:Cancelling: flow={flow} [{GetType().Name}]");

    /// <summary>Reminds the team of a switch that is on.</summary>
    public virtual void ShowDevAlert(string alertType) => Log.Message($"The ads run with {alertType}.");

    /// <summary>What the player asked for needs the net.</summary>
    public abstract void ShowNotificationNoInternet();

    public abstract void SendToCrashAnalyticsLog(string message);
    public abstract void LogException(string message, Exception? exception, object? context = null);

    /// <summary>Keeps what lies at an edge of the screen away from notches.</summary>
    /// <returns>What was added to the node.</returns>
    public abstract Component? AddComponentAdManagerDebug(Node node, ComponentType type);

    public void Initialize() => flowToAdMapping = GenerateFlowToAdMapping();

    public AdType GetAdType(AdFlow flow)
    {
        if (flowToAdMapping.TryGetValue(flow, out var type)) return type;
        Log.Error($"given flow element is not mapped to any ad type: flow={flow}");
        return AdType.Interstitial;
    }

    /// <summary>Repeated reports that an occasion has no ad are left out.</summary>
    public void SendAnalyticsEvent(string eventName, Dictionary<string, object>? data = null, bool sendCountEvent = false)
    {
        data ??= [];
        if (!duplicates.Perform(eventName, data, Clock.Time)) OnAnalyticsEvent(eventName, data, sendCountEvent);
    }

    public virtual void SendAdRevenueTracking(string monetizationNetwork, string mediationPlatform, string currency, double revenue, string adUnit, string adFormat) =>
        SendTrackingEvent("ad_revenue", revenue, currency, new Dictionary<string, string> { ["ad_format"] = adFormat });

    public void SendTrackingEvent(string eventName, double price = 0, string currency = "", IReadOnlyDictionary<string, string>? extra = null) =>
        TrackingManager.TrackEvent(eventName, price, currency, extra);

    protected abstract void OnAnalyticsEvent(string eventName, Dictionary<string, object> data, bool sendCountEvent);
}
