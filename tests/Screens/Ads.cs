using Wubbix.Ads;

namespace Screens;

/// <summary>What is shown in place of ads.</summary>
[Exhibits]
static class Ads
{
    private static AdManagerDebugUI Ui => AdManager.Instance.DebugUI;

    public static void Rewarded(Stand stand) => Ui.ShowDummyAd(null, Nothing, Nothing, Nothing, rewardSeconds: 5);
    public static void Interstitial(Stand stand) => Ui.ShowDummyAd(null, Nothing);

    /// <summary>With the tools of those who test them.</summary>
    public static void ForTesters(Stand stand) => Ui.ShowDummyAd("Rewarded: EnergyDrink", Nothing, Nothing, Nothing, rewardSeconds: 5);

    public static void WhatIsLoaded(Stand stand)
    {
        Ui.SetTestSuiteMode(true);
        Ui.SetDummyBannerVisibility(true);
        Ui.ShowAdBackupClosePanel();
    }

    private static void Nothing() { }
}
