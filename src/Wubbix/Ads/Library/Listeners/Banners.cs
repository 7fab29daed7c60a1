/*
 * Passes what happens to banners on to whoever listens for them. GetAdHandler gives this object to
 * the library as the receiver of the format's events, and each event goes through CallOnListeners,
 * which tells a copy of the list on the main thread.
 */
namespace Wubbix.Ads;

/// <summary>Strips at an edge of the screen.</summary>
public sealed class Banners(Configurator library) : AdListeners<IBannersListener>(library), IAdEvents
{
    /// <summary>
    /// The cast holds only while the library builds a KAdsBannerAdHandler for this format; another
    /// kind would throw here.
    /// </summary>
    public KAdsBannerAdHandler GetAdHandler() => (KAdsBannerAdHandler)Library.GetAdHandler(AdFormat.Banners, this);

    public void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message) => CallOnListeners(listener => listener.OnBannerLoaded(info, isSuccess, message));
    public void OnAdShown(KAdsAdInfo info, bool isSuccess, string message) => CallOnListeners(listener => listener.OnBannerShown(info, isSuccess, message));
    public void OnAdDismissed(KAdsAdInfo info) => CallOnListeners(listener => listener.OnBannerDismissed(info));
    public void OnAdClicked(KAdsAdInfo info) => CallOnListeners(listener => listener.OnBannerClicked(info));
    /// <summary>
    /// IAdEvents has an empty body for this one and for the collapse, so a changed signature here
    /// would still compile, and listeners would silently hear nothing.
    /// </summary>
    public void OnAdExpanded(KAdsAdInfo info) => CallOnListeners(listener => listener.OnBannerExpanded(info));
    public void OnAdCollapsed(KAdsAdInfo info) => CallOnListeners(listener => listener.OnBannerCollapsed(info));
    public void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => CallOnListeners(listener => listener.OnBannerImpressionRegistered(info, impression));
}
