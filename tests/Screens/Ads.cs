using Wubbix.Ads;

namespace Screens;

/// <summary>What is shown in place of ads.</summary>
[Exhibits]
static class Ads
{
    public static void Rewarded(Stand stand) => TestAd.Show(isRewarded: true, _ => { });
    public static void Interstitial(Stand stand) => TestAd.Show(isRewarded: false, _ => { });

    /// <summary>With the tools of those who test them.</summary>
    public static void ForTesters(Stand stand)
    {
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        Rewarded(stand);
    }
}
