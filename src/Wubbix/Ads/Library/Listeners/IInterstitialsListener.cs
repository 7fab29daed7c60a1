namespace Wubbix.Ads;

/// <summary>Hears what happens to ads between two screens, on the main thread.</summary>
public interface IInterstitialsListener
{
    void OnInterstitialLoaded(KAdsAdInfo info, bool isSuccess, string message);
    void OnInterstitialShown(KAdsAdInfo info, bool isSuccess, string message);
    void OnInterstitialDismissed(KAdsAdInfo info);
    void OnInterstitialClicked(KAdsAdInfo info);
    void OnInterstitialImpressionRegistered(KAdsAdInfo info, ImpressionData impression);
}
