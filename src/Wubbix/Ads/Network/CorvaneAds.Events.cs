using Wubbix.App;
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>
/// What the library tells of its ads. A film counts as skipped from the moment it is seen until its reward is earned; what has ended is passed on
/// once the library is done with it.
/// </summary>
public sealed partial class CorvaneAds : IKAdsListener
{
    public void OnAdLoaded(AdFormat format, KAdsAdInfo info, bool isSuccess, string message)
    {
        var ad = AdsData[TypeOf(format)];
        if (!isSuccess)
        {
            Complain("Loaded", format, message);
            DelayedFinalizeAndReload(ad, ReadFailDelay());
            return;
        }
        Say($"Loaded: {info}");
        (ad.IsReady, ad.RequestId, ad.MediatedNetwork) = (true, info.RequestId, info.NetworkName);
        AdManager.NotifyAdLoaded(ad, GetName(), ad.MediatedNetwork);
        if (ad.Type == AdType.Banner) AdManager.ForceUpdateBannerView();
    }

    public void OnAdShown(AdFormat format, KAdsAdInfo info, bool isSuccess, string message)
    {
        if (Find(format, info) is not { } ad) return;
        ad.HasAnswered = true;
        ad.Result = !isSuccess ? AdResult.Failed : ad.Type == AdType.Rewarded ? AdResult.Skipped : AdResult.Finished;
        if (isSuccess) return;
        Complain("Shown", format, message);
        DelayedFinalizeAndReload(ad);
    }

    public void OnAdRewarded(AdFormat format, KAdsAdInfo info)
    {
        if (Find(format, info) is { } ad) ad.Result = AdResult.Finished;
    }

    public void OnAdDismissed(AdFormat format, KAdsAdInfo info)
    {
        if (Find(format, info) is { Type: not AdType.Banner } ad) DelayedFinalizeAndReload(ad);
    }

    public void OnAdClicked(AdFormat format, KAdsAdInfo info) => Find(format, info)?.ClickCallback?.Invoke();

    public void OnAdImpressionRegistered(AdFormat format, KAdsAdInfo info, ImpressionData impression)
    {
        Say($"Seen: {impression}");
        var type = TypeOf(format);
        AdsData[type].MediatedNetwork = info.NetworkName;
        if (type == AdType.Interstitial && hasRegisteredRevenue) return;
        MainThreadDispatcher.RunOnMainThread(() => AdManager.RegisterImpressionRevenue(
            GetName(), info.NetworkName, impression.AdUnit, type, impression.RevenueCurrency, impression.RevenueAmount, this));
    }

    private static AdType TypeOf(AdFormat format) => format switch
    {
        AdFormat.Banners => AdType.Banner,
        AdFormat.Interstitials => AdType.Interstitial,
        _ => AdType.Rewarded,
    };

    /// <summary>None for a late word about an ad that has been replaced.</summary>
    private AdData? Find(AdFormat format, KAdsAdInfo info) =>
        AdsData[TypeOf(format)] is var ad && (info.RequestId == "" || info.RequestId == ad.RequestId) ? ad : null;

    private static void Complain(string step, AdFormat format, string message) =>
        AdManager.Helper.SendToCrashAnalyticsLog($"Error in On{format.ToString().TrimEnd('s')}{step}: {message}");

    /// <summary>Some ads tell what they are worth before they are shown; they aren't counted again when they have been seen.</summary>
    private void RegisterBestValue(double value)
    {
        hasRegisteredRevenue = value > 0;
        if (hasRegisteredRevenue) AdManager.RegisterImpressionRevenue(GetName(), GetMediatedNetwork(AdType.Interstitial) ?? "", "", AdType.Interstitial, "USD", value, this);
    }
}
