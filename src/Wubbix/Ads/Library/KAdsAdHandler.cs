namespace Wubbix.Ads;

/// <summary>Everything about the ads of one format. Whoever asks for a load or a show hears of an outcome, also when the plugin refuses at once.</summary>
public sealed class KAdsAdHandler(AdFormat format, KAdsAdFacade plugin, CoreThreadDispatcher dispatcher, IKAdsListener listener, EventReport report)
{
    private const string Unknown = "Unknown";

    public bool IsReady() => plugin.IsReady(format);
    public bool IsLoading() => plugin.IsLoading(format);
    public bool IsShowing() => plugin.IsShowing(format);
    public bool IsHidden() => plugin.IsHidden(format);
    public double GetBestAdValue() => plugin.GetBestAdValue(format);

    public void Preload()
    {
        report.StartLoad(format);
        if (!plugin.LoadAd(format)) OnAdLoaded(new("", "", Unknown, "", ""), false, "Unable to call the load function from the native wrapper AdHandler.");
    }

    public void Show(string entryPoint)
    {
        if (!plugin.ShowAd(format, entryPoint)) OnAdShown(new("", "", Unknown, "", entryPoint), false, "Unable to call the show function from the native wrapper AdHandler.");
    }

    public void ShowBanner(string entryPoint, BannerLayout layout) => plugin.ShowBanner(format, entryPoint, layout);
    public void HideBanner() => plugin.HideBanner(format);

    public void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message)
    {
        if (isSuccess) report.LoadSuccess(format, info);
        else report.LoadFailure(format, info, message);
        Tell(() => listener.OnAdLoaded(format, info, isSuccess, message));
    }

    public void OnAdShown(KAdsAdInfo info, bool isSuccess, string message)
    {
        if (!isSuccess) report.ShowFailure(format, info, message);
        Tell(() => listener.OnAdShown(format, info, isSuccess, message));
    }

    public void OnAdDismissed(KAdsAdInfo info)
    {
        report.Dismiss(format, info);
        Tell(() => listener.OnAdDismissed(format, info));
    }

    public void OnAdClicked(KAdsAdInfo info)
    {
        report.Click(format, info);
        Tell(() => listener.OnAdClicked(format, info));
    }

    public void OnAdRewarded(KAdsAdInfo info)
    {
        report.Reward(format, info);
        Tell(() => listener.OnAdRewarded(format, info));
    }

    public void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression)
    {
        report.Show(format, info, impression.RevenueAmount);
        Tell(() => listener.OnAdImpressionRegistered(format, info, impression));
    }

    private void Tell(Action action) => dispatcher.Invoke(action, runInline: true);
}
