namespace Wubbix.Ads;

/// <summary>What the plugin is started with. What isn't set is left to it.</summary>
public sealed record InitParameters(KAdsMediation Mediation, IDataProtection Policy)
{
    public string? AppKey { get; init; }
    public bool? IsChildrenPrivacyProtectionEnabled { get; init; }
    public ContentRating? ContentRating { get; init; }
    public IReadOnlyList<string> BannerAdUnitIds { get; init; } = [];
    public IReadOnlyList<string> StandardInterstitialAdUnitIds { get; init; } = [];
    public IReadOnlyList<string> StandardRewardedVideoAdUnitIds { get; init; } = [];
    public string? PostBidInterstitialAdUnitId { get; init; }
    public string? PostBidRewardedVideoAdUnitId { get; init; }
    public bool GoogleAdMobPreloadEnabled { get; init; }
    public string? SegmentName { get; init; }
    public IReadOnlyDictionary<string, string>? Segments { get; init; }

    /// <summary>Devices that get ads which nobody pays for.</summary>
    public IReadOnlyList<string>? TestModeDeviceIds { get; init; }
}
