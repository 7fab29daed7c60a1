namespace Wubbix.Ads;

public static class KAdsUtils
{
    /// <summary>In the words of those who evaluate the ads.</summary>
    public static string GetMediationName(KAdsMediation mediation) => mediation switch
    {
        KAdsMediation.AdMob => "admob",
        KAdsMediation.AppLovin => "applovin",
        KAdsMediation.IronSource => "ironSource",
        _ => "",
    };
}
