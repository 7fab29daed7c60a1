namespace Wubbix.Ads;

/// <summary>A banner stays until it is hidden, and can be shown again. Only the plugin tells whether it could be shown.</summary>
public sealed class KAdsBannerAdHandler(KAdsAdFacade plugin, AdListeners listeners, EventReport report) : KAdsAdHandler(AdFormat.Banners, plugin, listeners, report)
{
    public bool IsHidden() => Plugin.IsHidden(Format);
    public override void Show(ShowParams how) => Plugin.ShowBanner(Format, how);
    public void HideBanner() => Plugin.HideBanner(Format);
    public void RemoveBanner() => Plugin.RemoveBanner(Format);
}
