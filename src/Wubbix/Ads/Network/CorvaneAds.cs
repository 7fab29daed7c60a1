namespace Wubbix.Ads;

/// <summary>The network that serves the game's ads: films, ads between two screens and banners, each loaded ahead and renewed when it has grown old.</summary>
public sealed partial class CorvaneAds(bool isMature, float loadDelay, CorvaneAds.Mediation mediation, AdUnits units, IJavaBridge plugin) : LoadingAdNetwork
{
    public enum Mediation
    {
        Admob = KAdsMediation.AdMob,
        Max = KAdsMediation.AppLovin,
        IronSource = KAdsMediation.IronSource,
    }

    /// <summary>Seconds in which an ad that was accepted has to be on the screen.</summary>
    private const float LongestWaitForAd = 10;

    private Configurator? library;
    private bool hasRegisteredRevenue;

    public override string GetName() => $"{mediation}";

    /// <summary>What stands in for a network is on this machine.</summary>
    public override bool NeedsInternet => plugin is not LocalAdsPlugin;

    /// <summary>A banner that is shown or hidden counts as ready.</summary>
    public override bool IsReady(AdType type) =>
        AdsData.ContainsKey(type) && GetHandler(type) is var handler && (handler.IsReady() || (handler is KAdsBannerAdHandler banner && (banner.IsShowing() || banner.IsHidden())));

    /// <summary>An ad of each kind is always loaded, or about to be.</summary>
    public override void TryLoadByDemand(AdType type) { }

    public override void Show(AdType type, Action<AdResult> onComplete, Action onClick)
    {
        if (!IsReady(type))
        {
            onComplete(AdResult.Failed);
            return;
        }
        var ad = AdsData[type];
        (ad.ResultCallback, ad.ClickCallback) = (onComplete, onClick);
        ad.SetVisible();
        if (type == AdType.Interstitial) RegisterBestValue(library!.Interstitials.GetAdHandler().GetBestAdValue());
        GetHandler(type).Show(DescribeShow(type));
        if (type != AdType.Banner) GameUtils.DelayedActionInvoke(this, () => GiveUpUnseen(ad), LongestWaitForAd);
    }

    public override void Hide(bool logError)
    {
        if (AdsData.GetValueOrDefault(AdType.Banner) is not { IsVisible: true } banner) return;
        library!.Banners.GetAdHandler().HideBanner();
        banner.SetHidden();
    }

    public override int BannerHeight() => MeasureBanner(Stage.Screen);

    public override void LoadBanner()
    {
        if (AdsData.ContainsKey(AdType.Banner)) Load(AdType.Banner);
    }

    /// <summary>In pixels. Banners are as wide as the screen and 50 to 90 units high; a unit is the 160th part of an inch.</summary>
    public static int MeasureBanner(Screen screen)
    {
        float unit = screen.Dpi / 160, height = .15f * screen.Width / unit;
        return (int)MathF.Ceiling(unit * (Math.Clamp(height, 50, 90) + 2));
    }

    protected override void ReloadAd(AdType type) => Load(type);

    private KAdsAdHandler GetHandler(AdType type) => type switch
    {
        AdType.Banner => library!.Banners.GetAdHandler(),
        AdType.Interstitial => library!.Interstitials.GetAdHandler(),
        _ => library!.RewardedVideos.GetAdHandler(),
    };

    private static ShowParams DescribeShow(AdType type) => type switch
    {
        AdType.Banner => new ShowParams.Builder().SetEntryPoint("banner").SetBannerLayout(new(ChooseBannerPlace())).Build(),
        AdType.Interstitial => new ShowParams.Builder().SetEntryPoint("interstitial").Build(),
        _ => new ShowParams.Builder().SetEntryPoint("rewards").Build(),
    };

    private static BannerLayout.Place ChooseBannerPlace() =>
        AdManager.GetBannerPosition() == BannerPosition.Top ? BannerLayout.Place.TopCenter : BannerLayout.Place.BottomCenter;

    private void Load(AdType type)
    {
        AdsData[type] = new(type) { PreviousRequestId = AdsData.GetValueOrDefault(type)?.LastSeenRequestId ?? "" };
        if (!GetHandler(type).IsLoading()) GetHandler(type).Preload();
    }

    private void GiveUpUnseen(AdData ad)
    {
        if (ad is { HasAnswered: false, ResultCallback: not null }) FinalizeAdAndReload(ad);
    }
}
