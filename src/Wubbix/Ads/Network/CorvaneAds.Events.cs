using System.Runtime.CompilerServices;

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
            RenewUnlessSeen(ad, ReadFailDelay());
            return;
        }
        Say($"Loaded: {info}");
        // The one before it may still be on the screen.
        if (!ad.IsVisible) (ad.IsReady, ad.MediatedNetwork) = (true, info.NetworkName);
        AdManager.NotifyAdLoaded(ad, GetName(), info.NetworkName);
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

    /// <summary>
    /// The ad on the screen; none for a late word about an earlier one. Only its first event tells which of the loaded ads the plugin has chosen:
    /// it may be an old one while the next is loading. Banners follow each other by themselves.
    /// </summary>
    private AdData? Find(AdType type, KAdsAdInfo info)
    {
        var ad = AdsData[type];
        if (info.RequestId == "" || type == AdType.Banner) return ad;
        if (ad is { IsVisible: true, RequestId: "" } && info.RequestId != ad.PreviousRequestId) ad.RequestId = info.RequestId;
        return info.RequestId == ad.RequestId ? ad : null;
    }

    private static void Complain(string step, string message) => AdManager.Helper.SendToCrashAnalyticsLog($"Error in {step}: {message}");

    /// <summary>Some ads tell what they are worth before they are shown; they aren't counted again when they have been seen.</summary>
    private void RegisterBestValue(double value)
    {
        hasRegisteredRevenue = value > 0;
        if (hasRegisteredRevenue) AdManager.RegisterImpressionRevenue(GetName(), GetMediatedNetwork(AdType.Interstitial) ?? "", "", AdType.Interstitial, "USD", value, this);
    }
}
