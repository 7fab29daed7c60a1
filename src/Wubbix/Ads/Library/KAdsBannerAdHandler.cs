using Wubbix.Ads.Platforms;

namespace Wubbix.Ads;

/// <summary>A banner stays until it is hidden, and can be shown again. Only the plugin tells whether it could be shown.</summary>
public sealed class KAdsBannerAdHandler(IKAdsAdFacade plugin, IAdEvents listeners, EventReport report, KAdsAdManagementAux handlers) : KAdsAdHandler(AdFormat.Banners, plugin, listeners, report, handlers)
{
    public bool IsHidden() => Plugin.IsHidden(AdFormat);
    public override void Show(ShowParams how) => Plugin.ShowBanner(AdFormat, how.EntryPoint, how.BannerLayout);
    public void HideBanner() => Plugin.HideBanner(AdFormat);
    public void RemoveBanner() => Plugin.RemoveBanner(AdFormat);
}
