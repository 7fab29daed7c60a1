namespace Wubbix.Ads;

/// <summary>Hears what happens to films, on the main thread.</summary>
public interface IRewardedVideosListener
{
    void OnRewardedVideoLoaded(KAdsAdInfo info, bool isSuccess, string message);
    void OnRewardedVideoShown(KAdsAdInfo info, bool isSuccess, string message);
    void OnRewardedVideoDismissed(KAdsAdInfo info);
    void OnRewardedVideoClicked(KAdsAdInfo info);

    /// <summary>The player has watched it to its end.</summary>
    void OnRewardedVideoRewarded(KAdsAdInfo info);

    void OnRewardedVideoImpressionRegistered(KAdsAdInfo info, ImpressionData impression);
}
