/*
 * Starts the ads library once loadDelay has passed and tells others when it can be used. InitAds
 * creates the library, registers the listeners, chooses the privacy policy and only then starts
 * it; the answer comes back in OnKadsInitialized, which loads the first ads and raises
 * OnKAdsReady. Which way the player's answers travel depends on the mediation: Max gets them
 * through PreparePrivacy, the others through the policy and the start parameters.
 */
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Starts the library behind the ads, with what the player has answered about their data.</summary>
public sealed partial class CorvaneAds
{
    /// <summary>How grown-ups are told from others in the analytics and by the networks.</summary>
    private const string MatureSegment = "mtr";

    private static readonly Dictionary<string, string> MatureSegments = new() { [MatureSegment] = "true" };

    private sealed class Readiness
    {
        public Action? Ready;
        public bool IsReady;
    }

    /// <summary>Raised once. Who comes late is told at once.</summary>
    public static event Action OnKAdsReady
    {
        add
        {
            // A late handler is called here and not stored, since Ready is raised only once.
            if (State.IsReady) value();
            else State.Ready += value;
        }
        remove => State.Ready -= value;
    }

    private static Readiness State => Stage.Current.One<Readiness>();

    protected override void OnStart() => GameUtils.DelayedActionInvoke(this, InitAds, loadDelay);

    private void InitAds()
    {
        // Max has to know the answers before the library that drives it is started.
        if (mediation == Mediation.Max) PreparePrivacy();
        library = new(Node, AdNetworkSettings.Current.Platform, plugin);
        library.Interstitials.AddListener(this);
        library.Banners.AddListener(this);
        library.RewardedVideos.AddListener(this);
        library.SetListener(this);
        // Needs the library to exist, as Tell may call it at once.
        RegisterTrackingStatusListener();
        if (AdManager.DEBUG_ADS_USE_TEST_ADS) ShowDebugger();
        if (IsTaggedMature) library.SetSegment(MatureSegment, MatureSegments);
        var policy = ChoosePolicy();
        Say($"Called InitAds. protocol = {policy}. mediation = {mediation}");
        library.StartKAds(DescribeStart(policy));
        SignalBus.Instance.AddListener<PrivacyAnsweredSignal>(OnPrivacyAnswered);
    }

    protected override void OnDestroy() => SignalBus.Instance.RemoveListener<PrivacyAnsweredSignal>(OnPrivacyAnswered);

    /// <summary>
    /// Used twice, on the library and in the start parameters, so both agree about the segment.
    /// </summary>
    private bool IsTaggedMature => mediation == Mediation.IronSource && isMature;

    private InitParameters DescribeStart(IDataProtection policy)
    {
        // The cast goes by number: members of both enums must keep equal values.
        var start = new InitParameters.Builder((KAdsMediation)mediation, policy)
            .SetAppKey(units.AppKey)
            .SetBannerAdUnitIds(units.Banner)
            .SetStandardInterstitialAdUnitIds(units.Interstitial)
            .SetStandardRewardedVideoAdUnitIds(units.Rewarded)
            .SetPostBidInterstitialAdUnitId(units.PostBidInterstitial)
            .SetPostBidRewardedVideoAdUnitId(units.PostBidRewarded);
        // Max has been told the age in PreparePrivacy.
        if (mediation != Mediation.Max) start.SetChildrenPrivacyProtection(!isMature);
        if (IsTaggedMature) start.SetSegments(MatureSegment, MatureSegments);
        return start.Build();
    }

    private void ShowDebugger()
    {
        library!.SetLoggingEnabled(true);
        library.SetUserId(AppManager.DeviceId);
        library.ShowMediationDebugger();
    }

    /// <summary>The networks may follow a player who has allowed it, now or later.</summary>
    private void RegisterTrackingStatusListener()
    {
        if (TrackingManager.IsTrackingStatusDetermined()) Tell(TrackingManager.GetTrackingAuthStatus());
        TrackingManager.TrackingStatusDetermined += Tell;

        void Tell(TrackingAuthStatus status) => library!.SetATTrackingAuthorized(status == TrackingAuthStatus.Authorized);
    }

    private IDataProtection ChoosePolicy()
    {
        if (mediation == Mediation.Max) return new NoDataProtection();
        // The flag is turned round: a player who has asked gives false here, while
        // TellSecondMediation passes true for the same answer.
        return AdManager.RequireRDP() ? new DoNotSellDataProtection(!AdManager.IsAskedRDP()) : new GDPRDataProtection(AdManager.IsGDPRPersonalizationApproved());
    }

    void IConfiguratorListener.OnKadsInitialized(bool isReady, string? error)
    {
        Say($"Init = {isReady}. error={error}");
        // An error that comes with isReady = true is reported but doesn't stop the start.
        if (error is not null) AdManager.Helper.SendToCrashAnalyticsLog("Error in Kads init: " + error);
        // A failed start leaves the state unready, so a later success still counts; a second
        // success neither loads nor raises anything again.
        if (!isReady || State.IsReady) return;
        if (mediation == Mediation.Max) StartDirectNetwork();
        foreach (var type in (AdType[])[AdType.Rewarded, AdType.Banner, AdType.Interstitial]) Load(type);
        // Set before the handlers run: one that subscribes another during the call gets it invoked
        // at once, where adding it to Ready would be too late.
        State.IsReady = true;
        State.Ready?.Invoke();
    }

    private static void Say(string text) => Log.Message(">>>> KAds. " + text);
}
