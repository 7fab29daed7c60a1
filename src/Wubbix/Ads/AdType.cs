namespace Wubbix.Ads;

public enum AdType
{
    Rewarded,
    Interstitial,
    Banner,
    AppOpen,
}
