using Wubbix.Ads;

namespace Screens;

/// <summary>What is shown in place of ads.</summary>
[Exhibits]
static class Ads
{
    public static void Rewarded(Stand stand) => TestAd.Show(AdType.Rewarded, _ => { });
    public static void Interstitial(Stand stand) => TestAd.Show(AdType.Interstitial, _ => { });
}
