namespace Wubbix.Ads;

/// <summary>Hears the library; the three kinds of ads differ less than their names.</summary>
public sealed partial class CorvaneAds : IConfiguratorListener, IInterstitialsListener, IBannersListener, IRewardedVideosListener
{
    void IInterstitialsListener.OnInterstitialLoaded(KAdsAdInfo info, bool isSuccess, string message) => HandleLoaded(AdType.Interstitial, info, isSuccess, "OnInterstitialLoaded", message);
    void IInterstitialsListener.OnInterstitialShown(KAdsAdInfo info, bool isSuccess, string message) => HandleShown(AdType.Interstitial, info, isSuccess, "OnInterstitialShown", message);
    void IInterstitialsListener.OnInterstitialDismissed(KAdsAdInfo info) => HandleDismissed(AdType.Interstitial, info);
    void IInterstitialsListener.OnInterstitialClicked(KAdsAdInfo info) => HandleClicked(AdType.Interstitial, info);
    void IInterstitialsListener.OnInterstitialImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => HandlePaidEvent(AdType.Interstitial, info, impression);

    void IBannersListener.OnBannerLoaded(KAdsAdInfo info, bool isSuccess, string message) => HandleLoaded(AdType.Banner, info, isSuccess, "OnBannerLoaded", message);
    void IBannersListener.OnBannerShown(KAdsAdInfo info, bool isSuccess, string message) => HandleShown(AdType.Banner, info, isSuccess, "OnBannerShown", message);
    void IBannersListener.OnBannerDismissed(KAdsAdInfo info) => Say("Banner dismissed");
    void IBannersListener.OnBannerClicked(KAdsAdInfo info) => HandleClicked(AdType.Banner, info);
    void IBannersListener.OnBannerImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => HandlePaidEvent(AdType.Banner, info, impression);

    void IRewardedVideosListener.OnRewardedVideoLoaded(KAdsAdInfo info, bool isSuccess, string message) => HandleLoaded(AdType.Rewarded, info, isSuccess, "OnRewardedVideoLoaded", message);
    void IRewardedVideosListener.OnRewardedVideoShown(KAdsAdInfo info, bool isSuccess, string message) => HandleShown(AdType.Rewarded, info, isSuccess, "OnRewardedVideoShown", message);
    void IRewardedVideosListener.OnRewardedVideoDismissed(KAdsAdInfo info) => HandleDismissed(AdType.Rewarded, info);
    void IRewardedVideosListener.OnRewardedVideoClicked(KAdsAdInfo info) => HandleClicked(AdType.Rewarded, info);
    void IRewardedVideosListener.OnRewardedVideoRewarded(KAdsAdInfo info) => HandleRewarded(info);
    void IRewardedVideosListener.OnRewardedVideoImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => HandlePaidEvent(AdType.Rewarded, info, impression);
}
