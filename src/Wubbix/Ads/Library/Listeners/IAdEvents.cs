namespace Wubbix.Ads;

/// <summary>What can happen to the ads of a format.</summary>
public interface IAdEvents
{
    void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message);
    void OnAdShown(KAdsAdInfo info, bool isSuccess, string message);
    void OnAdDismissed(KAdsAdInfo info);
    void OnAdClicked(KAdsAdInfo info);
    void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression);

    /// <summary>Only films have rewards.</summary>
    void OnAdRewarded(KAdsAdInfo info) { }

    /// <summary>Only banners open up over the game, and fold again.</summary>
    void OnAdExpanded(KAdsAdInfo info) { }
    void OnAdCollapsed(KAdsAdInfo info) { }
}
