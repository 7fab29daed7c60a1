namespace Wubbix.Ads;

/// <summary>Hears what happens to the ads of a format, on the main thread.</summary>
public interface IKAdsListener
{
    void OnAdLoaded(AdFormat format, KAdsAdInfo info, bool isSuccess, string message);
    void OnAdShown(AdFormat format, KAdsAdInfo info, bool isSuccess, string message);
    void OnAdDismissed(AdFormat format, KAdsAdInfo info);
    void OnAdClicked(AdFormat format, KAdsAdInfo info);

    /// <summary>The player has watched a film to its end.</summary>
    void OnAdRewarded(AdFormat format, KAdsAdInfo info);

    /// <summary>A banner has opened up over the game, or folded again.</summary>
    void OnAdExpanded(AdFormat format, KAdsAdInfo info) { }
    void OnAdCollapsed(AdFormat format, KAdsAdInfo info) { }

    void OnAdImpressionRegistered(AdFormat format, KAdsAdInfo info, ImpressionData impression);
}
