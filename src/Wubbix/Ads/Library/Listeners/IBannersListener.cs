namespace Wubbix.Ads;

/// <summary>Hears what happens to banners, on the main thread.</summary>
public interface IBannersListener
{
    void OnBannerLoaded(KAdsAdInfo info, bool isSuccess, string message);
    void OnBannerShown(KAdsAdInfo info, bool isSuccess, string message);
    void OnBannerDismissed(KAdsAdInfo info);
    void OnBannerClicked(KAdsAdInfo info);

    /// <summary>It has opened up over the game, or folded again.</summary>
    void OnBannerExpanded(KAdsAdInfo info) { }
    void OnBannerCollapsed(KAdsAdInfo info) { }

    void OnBannerImpressionRegistered(KAdsAdInfo info, ImpressionData impression);
}
