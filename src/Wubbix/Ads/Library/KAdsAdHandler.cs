namespace Wubbix.Ads;

/// <summary>Everything about the ads of one format. Whoever asks for a load or a show hears of an outcome, also when the plugin refuses at once.</summary>
public class KAdsAdHandler(AdFormat format, KAdsAdFacade plugin, AdListeners listeners, EventReport report)
{
    private const string Unknown = "Unknown";

    private ShowParams? awaited;
    private Func<bool>? isStillWanted;

    protected AdFormat Format => format;
    protected KAdsAdFacade Plugin => plugin;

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
        if (!plugin.ShowAd(format, how))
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

    // ---- what the plugin tells, on any thread

    public void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message)
    {
        if (isSuccess) report.LoadSuccess(format, info);
        else report.LoadFailure(format, info, message);
        listeners.Call(listener => listener.OnAdLoaded(format, info, isSuccess, message));

        var (how, isWanted) = (awaited, isStillWanted);
        (awaited, isStillWanted) = (null, null);
        if (isSuccess && how is not null && isWanted?.Invoke() != false) Show(how);
    }

    public void OnAdShown(KAdsAdInfo info, bool isSuccess, string message)
    {
        if (!isSuccess) report.ShowFailure(format, info, message);
        listeners.Call(listener => listener.OnAdShown(format, info, isSuccess, message));
    }

    public void OnAdDismissed(KAdsAdInfo info)
    {
        report.Dismiss(format, info);
        listeners.Call(listener => listener.OnAdDismissed(format, info));
    }

    public void OnAdClicked(KAdsAdInfo info)
    {
        report.Click(format, info);
        listeners.Call(listener => listener.OnAdClicked(format, info));
    }

    public void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression)
    {
        report.Show(format, info, impression.RevenueAmount);
        listeners.Call(listener => listener.OnAdImpressionRegistered(format, info, impression));
    }

    /// <summary>Only films have rewards.</summary>
    public void OnAdRewarded(KAdsAdInfo info)
    {
        report.Reward(format, info);
        if (format == AdFormat.RewardedVideos) listeners.Call(listener => listener.OnAdRewarded(format, info));
    }

    /// <summary>Only banners open up over the game and fold again.</summary>
    public void OnAdExpanded(KAdsAdInfo info)
    {
        if (format == AdFormat.Banners) listeners.Call(listener => listener.OnAdExpanded(format, info));
    }

    public void OnAdCollapsed(KAdsAdInfo info)
    {
        if (format == AdFormat.Banners) listeners.Call(listener => listener.OnAdCollapsed(format, info));
    }
}
