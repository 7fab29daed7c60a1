using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>The team's own switches.</summary>
public sealed partial class AdManager
{
    private sealed class Switches
    {
        public bool ForceShow, NoInternet;
    }

    /// <summary>No rule refuses an ad, and test ads have buttons to skip them and to let them fail.</summary>
    public static bool DEBUG_ADS_FORCE_SHOW => Stage.Current.One<Switches>().ForceShow || DEBUG_ADS_USE_TEST_ADS;

    /// <summary>The ads can't reach the net.</summary>
    public static bool DEBUG_ADS_NO_INTERNET => Stage.Current.One<Switches>().NoInternet;

    /// <summary>The networks are asked for their sample ads, and tell in a panel what they have loaded.</summary>
    public static bool DEBUG_ADS_USE_TEST_ADS => FirebaseHelper.GetBool("TestAds", false);

    /// <summary>What the test ads suffer from: they fail, or never load.</summary>
    public static Trouble Trouble { get => Stage.Current.One<LocalAdsPlugin>().Trouble; set => Stage.Current.One<LocalAdsPlugin>().Trouble = value; }

    public static void SetDebugMode(bool adsForceShow, bool adsNoInternet)
    {
        Log.Message($"Debug Ads Mode: {adsForceShow}");
        var switches = Stage.Current.One<Switches>();
        (switches.ForceShow, switches.NoInternet) = (adsForceShow, adsNoInternet);
    }

    private void TellDebugSwitches()
    {
        if (DEBUG_ADS_FORCE_SHOW) helper.ShowDevAlert(nameof(DEBUG_ADS_FORCE_SHOW));
        if (DEBUG_ADS_USE_TEST_ADS) helper.ShowDevAlert(nameof(DEBUG_ADS_USE_TEST_ADS));
        if (DEBUG_ADS_NO_INTERNET) helper.ShowDevAlert($"{nameof(DEBUG_ADS_NO_INTERNET)}: {DEBUG_ADS_NO_INTERNET}");
    }
}
