using Wubbix.Ads;

namespace Screens;

/// <summary>What is shown in place of ads.</summary>
[Exhibits]
static class Ads
{
    public static void Rewarded(Stand stand) => TestAd.Show(AdFlow.EnergyDrink, _ => { });
    public static void Interstitial(Stand stand) => TestAd.Show(AdFlow.TabChange, _ => { });
}
