using System.Runtime.CompilerServices;
using Wubbix.App;
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>
/// What becomes of an ad. A film counts as skipped from the moment it is seen until its reward is earned; what has ended is passed on once the
/// library is done with it.
/// </summary>
public sealed partial class CorvaneAds
{
    private void HandleLoaded(AdType type, KAdsAdInfo info, bool isSuccess, string message, [CallerMemberName] string step = "")
    {
        var ad = AdsData[type];
        if (!isSuccess)
        {
            Complain(step, message);
            DelayedFinalizeAndReload(ad, ReadFailDelay());
            return;
        }
        Say($"Loaded: {info}");
        (ad.IsReady, ad.RequestId, ad.MediatedNetwork) = (true, info.RequestId, info.NetworkName);
        AdManager.NotifyAdLoaded(ad, GetName(), ad.MediatedNetwork);
        if (type == AdType.Banner) AdManager.ForceUpdateBannerView();
    }

    private void HandleShown(AdType type, KAdsAdInfo info, bool isSuccess, string message, [CallerMemberName] string step = "")
    {
        if (Find(type, info) is not { } ad) return;
        ad.HasAnswered = true;
        ad.Result = !isSuccess ? AdResult.Failed : type == AdType.Rewarded ? AdResult.Skipped : AdResult.Finished;
        if (isSuccess) return;
        Complain(step, message);
        DelayedFinalizeAndReload(ad);
    }

    private void HandleRewarded(KAdsAdInfo info)
    {
        if (Find(AdType.Rewarded, info) is { } ad) ad.Result = AdResult.Finished;
    }

    private void HandleDismissed(AdType type, KAdsAdInfo info)
    {
        if (Find(type, info) is { } ad) DelayedFinalizeAndReload(ad);
    }

    private void HandleClicked(AdType type, KAdsAdInfo info) => Find(type, info)?.ClickCallback?.Invoke();

    private void HandlePaidEvent(AdType type, KAdsAdInfo info, ImpressionData impression)
    {
        Say($"Seen: {impression}");
        AdsData[type].MediatedNetwork = info.NetworkName;
        if (type == AdType.Interstitial && hasRegisteredRevenue) return;
        MainThreadDispatcher.RunOnMainThread(() => AdManager.RegisterImpressionRevenue(
            GetName(), info.NetworkName, impression.AdUnit, type, impression.RevenueCurrency, impression.RevenueAmount, this));
    }

    /// <summary>None for a late word about an ad that has been replaced.</summary>
    private AdData? Find(AdType type, KAdsAdInfo info) =>
        AdsData[type] is var ad && (info.RequestId == "" || info.RequestId == ad.RequestId) ? ad : null;

    private static void Complain(string step, string message) => AdManager.Helper.SendToCrashAnalyticsLog($"Error in {step}: {message}");

    /// <summary>Some ads tell what they are worth before they are shown; they aren't counted again when they have been seen.</summary>
    private void RegisterBestValue(double value)
    {
        hasRegisteredRevenue = value > 0;
        if (hasRegisteredRevenue) AdManager.RegisterImpressionRevenue(GetName(), GetMediatedNetwork(AdType.Interstitial) ?? "", "", AdType.Interstitial, "USD", value, this);
    }
}
