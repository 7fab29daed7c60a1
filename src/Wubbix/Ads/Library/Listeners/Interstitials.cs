/*
 * Passes what happens to the ads between screens on to their listeners. GetAdHandler registers
 * this object as the receiver for the format, and the events then go through CallOnListeners to
 * the main thread. Rewards, expanding and collapsing fall to the empty bodies in IAdEvents, so
 * they reach nobody here.
 */
namespace Wubbix.Ads;

/// <summary>Ads between two screens.</summary>
public sealed class Interstitials(Configurator library) : AdListeners<IInterstitialsListener>(library), IAdEvents
{
    public KAdsAdHandler GetAdHandler() => Library.GetAdHandler(AdFormat.Interstitials, this);

    public void OnAdLoaded(KAdsAdInfo info, bool isSuccess, string message) => CallOnListeners(listener => listener.OnInterstitialLoaded(info, isSuccess, message));
    public void OnAdShown(KAdsAdInfo info, bool isSuccess, string message) => CallOnListeners(listener => listener.OnInterstitialShown(info, isSuccess, message));
    public void OnAdDismissed(KAdsAdInfo info) => CallOnListeners(listener => listener.OnInterstitialDismissed(info));
    public void OnAdClicked(KAdsAdInfo info) => CallOnListeners(listener => listener.OnInterstitialClicked(info));
    public void OnAdImpressionRegistered(KAdsAdInfo info, ImpressionData impression) => CallOnListeners(listener => listener.OnInterstitialImpressionRegistered(info, impression));
}
