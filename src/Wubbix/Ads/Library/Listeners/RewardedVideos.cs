/*
 * Passes what happens to rewarded films on to their listeners. GetAdHandler registers this object
 * as the receiver for the format, and CallOnListeners takes each event to the main thread.
 */
namespace Wubbix.Ads;

/// <summary>Films that the player chooses to watch.</summary>
public sealed class RewardedVideos(Configurator library) : AdListeners<IRewardedVideosListener>(library), IAdEvents
{
    public KAdsAdHandler GetAdHandler() => Library.GetAdHandler(AdFormat.RewardedVideos, this);

    public void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message) => CallOnListeners(listener => listener.OnRewardedVideoLoaded(info, isSuccess, message));
    public void OnAdShown(KAdsAdInfo info, bool isSuccess, string message) => CallOnListeners(listener => listener.OnRewardedVideoShown(info, isSuccess, message));
    public void OnAdDismissed(KAdsAdInfo info) => CallOnListeners(listener => listener.OnRewardedVideoDismissed(info));
    public void OnAdClicked(KAdsAdInfo info) => CallOnListeners(listener => listener.OnRewardedVideoClicked(info));
    /// <summary>
    /// The reward is an event of its own, and a dismissal alone doesn't mean that the film was
    /// watched. Without this method the empty one in IAdEvents would take over, and no listener
    /// would hear of a reward.
    /// </summary>
    public void OnAdRewarded(KAdsAdInfo info) => CallOnListeners(listener => listener.OnRewardedVideoRewarded(info));
    public void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => CallOnListeners(listener => listener.OnRewardedVideoImpressionRegistered(info, impression));
}
