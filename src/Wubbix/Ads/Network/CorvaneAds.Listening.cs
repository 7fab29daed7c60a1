/*
 * Passes the library's events, each with its kind of ad, to the handlers that all kinds share.
 * InitAds registers this object for the three kinds before it starts the library. The handlers
 * look the ad up by kind in AdsData, so an entry of that kind has to be there before its events
 * arrive.
 */
namespace Wubbix.Ads;

/// <summary>Hears the library; the three kinds of ads differ less than their names.</summary>
public sealed partial class CorvaneAds : IConfiguratorListener, IInterstitialsListener, IBannersListener, IRewardedVideosListener
{
    /// <summary>
    /// HandleLoaded and HandleShown take the name of the calling method for their error reports;
    /// renaming one of these methods changes what is reported.
    /// </summary>
    public void OnInterstitialLoaded(KAdsAdInfo info, bool isSuccess, string message) => HandleLoaded(AdType.Interstitial, info, isSuccess, message);
    public void OnInterstitialShown(KAdsAdInfo info, bool isSuccess, string message) => HandleShown(AdType.Interstitial, info, isSuccess, message);
    public void OnInterstitialDismissed(KAdsAdInfo info) => HandleDismissed(AdType.Interstitial, info);
    public void OnInterstitialClicked(KAdsAdInfo info) => HandleClicked(AdType.Interstitial, info);
    public void OnInterstitialImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => HandlePaidEvent(AdType.Interstitial, info, impression);

    public void OnBannerLoaded(KAdsAdInfo info, bool isSuccess, string message) => HandleLoaded(AdType.Banner, info, isSuccess, message);
    public void OnBannerShown(KAdsAdInfo info, bool isSuccess, string message) => HandleShown(AdType.Banner, info, isSuccess, message);
    /// <summary>
    /// Only logged: the banner isn't finalized or reloaded here and keeps its AdData.
    /// </summary>
    public void OnBannerDismissed(KAdsAdInfo info) => Say("Banner dismissed");
    public void OnBannerClicked(KAdsAdInfo info) => HandleClicked(AdType.Banner, info);
    public void OnBannerImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => HandlePaidEvent(AdType.Banner, info, impression);

    public void OnRewardedVideoLoaded(KAdsAdInfo info, bool isSuccess, string message) => HandleLoaded(AdType.Rewarded, info, isSuccess, message);
    public void OnRewardedVideoShown(KAdsAdInfo info, bool isSuccess, string message) => HandleShown(AdType.Rewarded, info, isSuccess, message);
    public void OnRewardedVideoDismissed(KAdsAdInfo info) => HandleDismissed(AdType.Rewarded, info);
    public void OnRewardedVideoClicked(KAdsAdInfo info) => HandleClicked(AdType.Rewarded, info);
    /// <summary>
    /// Has to come after the shown event, which sets the result to Skipped and would overwrite the
    /// Finished set here.
    /// </summary>
    public void OnRewardedVideoRewarded(KAdsAdInfo info) => HandleRewarded(info);
    public void OnRewardedVideoImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => HandlePaidEvent(AdType.Rewarded, info, impression);
}
