namespace Wubbix.Ads;

/// <summary>Who chooses among the ad networks; the plugin's numbers.</summary>
public enum KAdsMediation
{
    AdMob = 0,
    AppLovin = 1,
    IronSource = 2,
}
