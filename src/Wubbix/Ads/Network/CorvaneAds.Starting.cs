using Wubbix.App;

namespace Wubbix.Ads;

/// <summary>Starts the library behind the ads, with what the player has answered about their data.</summary>
public sealed partial class CorvaneAds
{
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
        library = new(Node, plugin, this);
        library.StartKAds(new((KAdsMediation)mediation, ChoosePolicy())
        {
            AppKey = units.AppKey,
            IsChildrenPrivacyProtectionEnabled = mediation == Mediation.Max ? null : !isMature,
            BannerAdUnitIds = [units.Banner],
            StandardInterstitialAdUnitIds = [units.Interstitial],
            StandardRewardedVideoAdUnitIds = [units.Rewarded],
            PostBidInterstitialAdUnitId = units.PostBidInterstitial,
            PostBidRewardedVideoAdUnitId = units.PostBidRewarded,
        }, OnKadsInitialized);
    }

    private IDataProtection ChoosePolicy()
    {
        if (mediation == Mediation.Max) return new NoDataProtection();
        return AdManager.RequireRDP() ? new DoNotSellDataProtection(!AdManager.IsAskedRDP()) : new GDPRDataProtection(AdManager.IsGDPRPersonalizationApproved());
    }

    private void OnKadsInitialized(bool isReady, string error)
    {
        if (error != "") AdManager.Helper.SendToCrashAnalyticsLog("Error in Kads init: " + error);
        if (!isReady || State.IsReady) return;
        foreach (var type in (AdType[])[AdType.Rewarded, AdType.Banner, AdType.Interstitial]) Load(type);
        State.IsReady = true;
        State.Ready?.Invoke();
    }
}
