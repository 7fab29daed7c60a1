namespace Wubbix.Services;

/// <summary>How one of the ad networks may process what it learns of players. Until it is told, its own defaults hold.</summary>
public static class MetaAdsSettings
{
    /// <summary>Nothing yet: the network is content with its defaults.</summary>
    public static void Init() { }

    /// <summary>Nothing yet: that data may not be sold, the network hears from the mediation.</summary>
    public static void SetRDP() { }

    /// <param name="options">Such as "LDU", which limits the use of data; none lifts all limits.</param>
    public static void SetDataProcessingOptions(string[] options) =>
        OutsideCall.Try("The ad network's data settings", () => OutsideServices.Current.MetaAds.SetDataProcessingOptions(options));

    /// <param name="country">As the network numbers them, like the states; 0 lets it find out.</param>
    public static void SetDataProcessingOptions(string[] options, int country, int state) =>
        OutsideCall.Try("The ad network's data settings", () => OutsideServices.Current.MetaAds.SetDataProcessingOptions(options, country, state));
}
