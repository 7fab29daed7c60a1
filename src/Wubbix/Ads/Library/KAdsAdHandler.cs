using Wubbix.Ads.Platforms;

namespace Wubbix.Ads;

/// <summary>Everything about the ads of one format. Whoever asks for a load or a show hears of an outcome, also when the plugin refuses at once.</summary>
public class KAdsAdHandler(AdFormat format, IKAdsAdFacade plugin, IAdEvents listeners, EventReport report, KAdsAdManagementAux handlers) : IDisposable
{
    private const string Unknown = "Unknown";

    private ShowParams? awaited;
    private Func<bool>? isStillWanted;

    public AdFormat AdFormat => format;
    protected IKAdsAdFacade Plugin => plugin;

    public bool IsReady() => plugin.IsReady(format);
    public bool IsLoading() => plugin.IsLoading(format);
    public bool IsShowing() => plugin.IsShowing(format);

    /// <summary>What the loaded ad will earn, in US dollars; 0 or less when unknown.</summary>
    public double GetBestAdValue() => plugin.GetBestAdValue(format);

    public void Preload()
    {
        report.StartLoad(format);
        if (!plugin.LoadAd(format)) OnAdLoaded(new("", "", report.Mediator, Unknown, "", ""), false, "Unable to call the load function from the native wrapper AdHandler.");
    }

    public virtual void Show(ShowParams how)
    {
        if (!plugin.ShowAd(format, how.EntryPoint, how.RewardToken))
            OnAdShown(new("", "", report.Mediator, Unknown, "", how.EntryPoint), false, "Unable to call the show function from the native wrapper AdHandler.");
    }

    /// <summary>Shows the ad now, or as soon as the load that begins now has succeeded; one that fails shows nothing.</summary>
    /// <param name="isStillWanted">Asked when the ad is there; without, it always is.</param>
    public void LoadAndShowAsync(ShowParams how, Func<bool>? isStillWanted = null)
    {
        if (IsReady())
        {
            Show(how);
            return;
        }
        (awaited, this.isStillWanted) = (how, isStillWanted);
        Preload();
    }

    /// <summary>The game needs no more ads of this format; what the plugin still tells of them is dropped.</summary>
    public void Dispose()
    {
        plugin.Release(format);
        handlers.RemoveAdHandler(format);
    }

    // ---- what the plugin tells, on any thread

    public void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message)
    {
        if (isSuccess) report.LoadSuccess(format, info);
        else report.LoadFailure(format, info, message);
        listeners.OnAdLoaded(info, isSuccess, message);

        var (how, isWanted) = (awaited, isStillWanted);
        (awaited, isStillWanted) = (null, null);
        if (isSuccess && how is not null && isWanted?.Invoke() != false) Show(how);
    }

    public void OnAdShown(KAdsAdInfo info, bool isSuccess, string message)
    {
        if (!isSuccess) report.ShowFailure(format, info, message);
        listeners.OnAdShown(info, isSuccess, message);
    }

    public void OnAdDismissed(KAdsAdInfo info)
    {
        report.Dismiss(format, info);
        listeners.OnAdDismissed(info);
    }

    public void OnAdClicked(KAdsAdInfo info)
    {
        report.Click(format, info);
        listeners.OnAdClicked(info);
    }

    public void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression)
    {
        report.Show(format, info, impression.RevenueAmount);
        listeners.OnAdImpressionRegistered(info, impression);
    }

    public void OnAdRewarded(KAdsAdInfo info)
    {
        report.Reward(format, info);
        listeners.OnAdRewarded(info);
    }

    public void OnAdExpanded(KAdsAdInfo info) => listeners.OnAdExpanded(info);
    public void OnAdCollapsed(KAdsAdInfo info) => listeners.OnAdCollapsed(info);
}
