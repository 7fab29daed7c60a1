using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>From whom the ads come.</summary>
public partial class ApplicationHelper
{
    /// <summary>Seconds until the ads begin to load. At the very first start the game needs the machine for itself.</summary>
    private const float FirstLoadDelay = 20, LoadDelay = .2f;

    private CorvaneAds.Mediation? mediation;

    /// <summary>Shown behind the version, so that reports from players tell it.</summary>
    public static string GetInitializedMediationLetter() => AdManager.Helper is ApplicationHelper { mediation: { } chosen } ? $"{chosen}"[..1] : "NA";

    public override IAdNetwork? GetStandardAdNetwork(bool isMature)
    {
        var settings = AdNetworkSettings.Current;
        mediation = isMature && FirebaseHelper.GetInt("AdMediationMode", 0) != 0 ? CorvaneAds.Mediation.Max : CorvaneAds.Mediation.Admob;
        var units = AdManager.DEBUG_ADS_USE_TEST_ADS ? settings.Sample
            : mediation == CorvaneAds.Mediation.Max ? settings.SecondMediation
            : isMature ? ChooseUnits(settings) : settings.Regular;
        var ads = new CorvaneAds(isMature, IsFirstRun ? FirstLoadDelay : LoadDelay, mediation.Value, units, Stage.One<LocalAdsPlugin>());
        Node.Add(ads);
        return ads;
    }

    public override IAdNetwork GetCrossPromotionNetwork(bool isMature) => new CrossPromoAds();

    public override IAdNetwork? SelectBannerNetwork(IAdNetwork? main, IAdNetwork? secondary, bool isAdReadyRequired) =>
        isAdReadyRequired && main?.IsReady(AdType.Banner) != true ? null : main;

    /// <summary>Remote values may take the grown-ups' units away, kind by kind.</summary>
    private static AdUnits ChooseUnits(AdNetworkSettings settings)
    {
        return new(For(AdType.Interstitial).Interstitial, For(AdType.Rewarded).Rewarded, For(AdType.Banner).Banner, For(AdType.AppOpen).AppOpen);

        AdUnits For(AdType type) => FirebaseHelper.GetInt($"MTR{type}AdUnitMode", 1) == 1 ? settings.Mature : settings.Regular;
    }
}
