using Wubbix.App;

namespace Wubbix.Ads;

/// <summary>Starts the library behind the ads, with what the player has answered about their data.</summary>
public sealed partial class CorvaneAds
{
    /// <summary>How grown-ups are told from others in the analytics and by the networks.</summary>
    private const string MatureSegment = "mtr";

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
            if (State.IsReady) value();
            else State.Ready += value;
        }
        remove => State.Ready -= value;
    }

    private static Readiness State => Stage.Current.One<Readiness>();

    protected override void OnStart() => GameUtils.DelayedActionInvoke(this, InitAds, loadDelay);

    private void InitAds()
    {
        if (mediation == Mediation.Max) PreparePrivacy();
        library = new(Node, plugin);
        foreach (var format in Enum.GetValues<AdFormat>()) library.GetListeners(format).AddListener(this);
        if (AdManager.DEBUG_ADS_USE_TEST_ADS)
        {
            library.SetLoggingEnabled(true);
            library.SetUserId(AppManager.DeviceId);
            library.ShowMediationDebugger();
        }
        var policy = ChoosePolicy();
        bool isTaggedMature = mediation == Mediation.IronSource && isMature;
        Say($"Called InitAds. protocol = {policy}. mediation = {mediation}");
        library.StartKAds(new((KAdsMediation)mediation, policy)
        {
            AppKey = units.AppKey,
            IsChildrenPrivacyProtectionEnabled = mediation == Mediation.Max ? null : !isMature,
            BannerAdUnitIds = [units.Banner],
            StandardInterstitialAdUnitIds = [units.Interstitial],
            StandardRewardedVideoAdUnitIds = [units.Rewarded],
            PostBidInterstitialAdUnitId = units.PostBidInterstitial,
            PostBidRewardedVideoAdUnitId = units.PostBidRewarded,
            SegmentName = isTaggedMature ? MatureSegment : null,
            Segments = isTaggedMature ? new Dictionary<string, string> { [MatureSegment] = "true" } : null,
        }, OnKadsInitialized);
    }

    private IDataProtection ChoosePolicy()
    {
        if (mediation == Mediation.Max) return new NoDataProtection();
        return AdManager.RequireRDP() ? new DoNotSellDataProtection(!AdManager.IsAskedRDP()) : new GDPRDataProtection(AdManager.IsGDPRPersonalizationApproved());
    }

    private void OnKadsInitialized(bool isReady, string error)
    {
        Say($"Init = {isReady}. error={error}");
        if (error != "") AdManager.Helper.SendToCrashAnalyticsLog("Error in Kads init: " + error);
        if (!isReady || State.IsReady) return;
        if (mediation == Mediation.Max) StartDirectNetwork();
        foreach (var type in (AdType[])[AdType.Rewarded, AdType.Banner, AdType.Interstitial]) Load(type);
        State.IsReady = true;
        State.Ready?.Invoke();
    }

    private static void Say(string text) => Log.Message(">>>> KAds. " + text);
}
