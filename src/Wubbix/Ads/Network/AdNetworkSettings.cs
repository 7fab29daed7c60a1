namespace Wubbix.Ads;

/// <summary>What a build needs to know of its ad networks: assets/data/ad-networks.json.</summary>
/// <param name="Platform">Who builds the way to the ads plugin; <see cref="KAdsSDK"/> knows the names.</param>
/// <param name="PublisherId">Asked for by those who tell whether consent is needed.</param>
/// <param name="AppId">Under which the direct network knows the game.</param>
/// <param name="GooglePlayPublicKey">Proves that a receipt comes from the store.</param>
/// <param name="Regular">For everyone.</param>
/// <param name="Mature">For grown-ups.</param>
/// <param name="Sample">Always loaded and never paid for: for those who test the ads.</param>
/// <param name="SecondMediation">For grown-ups, when remote values choose the second mediation.</param>
public sealed record AdNetworkSettings(
    string Platform, string PublisherId, string AppId, string GooglePlayPublicKey, AdUnits Regular, AdUnits Mature, AdUnits Sample, AdUnits SecondMediation)
{
    /// <summary>Ads that never come.</summary>
    public AdNetworkSettings() : this("", "", "", "", new("", "", ""), new("", "", ""), new("", "", ""), new("", "", "")) { }

    public static AdNetworkSettings Current => Stage.Current.One<File>().Settings;

    /// <summary>Read once.</summary>
    private sealed class File
    {
        public AdNetworkSettings Settings { get; } = DataFile.Read<AdNetworkSettings>("data/ad-networks.json");
    }
}
