/*
 * Routes ad events to the handler registered for their format, on the thread that reports them.
 * Each method looks the handler up anew through Find, so one that was disposed of in the meantime
 * gets nothing more. Success and failure of a load or a show end in the same handler method, told
 * apart by a flag and a message that is empty on success.
 */
namespace Wubbix.Ads;

/// <summary>Brings what a plugin tells of its ads to whoever handles their format. What nobody has asked for is dropped.</summary>
public sealed class KAdsAdEventCallback(KAdsAdManagementAux handlers)
{
    public void OnAdLoaded(AdFormat format, KAdsAdInfo info) => Find(format, "load")?.OnAdLoaded(info, true, "");
    public void OnAdFailedToLoad(AdFormat format, KAdsAdInfo info, string error) => Find(format, "load failed")?.OnAdLoaded(info, false, error);
    public void OnAdShown(AdFormat format, KAdsAdInfo info) => Find(format, "show")?.OnAdShown(info, true, "");
    public void OnAdFailedToShow(AdFormat format, KAdsAdInfo info, string error) => Find(format, "show failed")?.OnAdShown(info, false, error);
    public void OnAdClicked(AdFormat format, KAdsAdInfo info) => Find(format, "clicked")?.OnAdClicked(info);
    public void OnAdDismissed(AdFormat format, KAdsAdInfo info) => Find(format, "dismissed")?.OnAdDismissed(info);
    public void OnAdImpressionRegistered(AdFormat format, KAdsAdInfo info, ImpressionData impression) => Find(format, "impression registered")?.OnAdImpressionRegistered(info, impression);
    public void OnAdRewarded(AdFormat format, KAdsAdInfo info) => Find(format, "rewarded")?.OnAdRewarded(info);
    public void OnAdExpanded(AdFormat format, KAdsAdInfo info) => Find(format, "expanded")?.OnAdExpanded(info);
    public void OnAdCollapsed(AdFormat format, KAdsAdInfo info) => Find(format, "collapsed")?.OnAdCollapsed(info);

    /// <summary>
    /// The step only words the log entry. Null makes the caller's "?." skip the event, so a missing
    /// handler is logged but throws nothing.
    /// </summary>
    private KAdsAdHandler? Find(AdFormat format, string step)
    {
        var handler = handlers.GetAdHandler(format);
        if (handler is null) KUAdsDebug.LogError($"The ad {step} callback didn't find the AdHandler to trigger the event.");
        return handler;
    }
}
