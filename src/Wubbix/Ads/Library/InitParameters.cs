/*
 * Gathers the settings for starting the ads plugin in an immutable record whose constructor is
 * open only to its nested builder. Each builder method swaps the record it holds for a changed
 * copy and returns the builder, so calls can be chained until Build hands out the current copy.
 * Configurator.StartKAds takes the mediation, the test devices and the policy from the result,
 * then passes the whole record to the SDK's start.
 */
namespace Wubbix.Ads;

/// <summary>What the plugin is started with. What isn't set is left to it.</summary>
public sealed record InitParameters
{
    /// <summary>
    /// Neither property has an init accessor, so a copy made by "with" keeps the mediation and the
    /// policy it began with.
    /// </summary>
    private InitParameters(KAdsMediation mediation, IDataProtection policy) => (Mediation, Policy) = (mediation, policy);

    public KAdsMediation Mediation { get; }
    public IDataProtection Policy { get; }
    public string? AppKey { get; private init; }
    /// <summary>
    /// Null means that nobody has chosen, which differs from an explicit false.
    /// </summary>
    public bool? IsChildrenPrivacyProtectionEnabled { get; private init; }
    public ContentRating? ContentRating { get; private init; }
    public IReadOnlyList<string> BannerAdUnitIds { get; private init; } = [];
    public IReadOnlyList<string> StandardInterstitialAdUnitIds { get; private init; } = [];
    public IReadOnlyList<string> StandardRewardedVideoAdUnitIds { get; private init; } = [];
    public string? PostBidInterstitialAdUnitId { get; private init; }
    public string? PostBidRewardedVideoAdUnitId { get; private init; }
    public bool GoogleAdMobPreloadEnabled { get; private init; }
    public string? SegmentName { get; private init; }
    public IReadOnlyDictionary<string, string>? Segments { get; private init; }

    /// <summary>Devices that get ads which nobody pays for.</summary>
    public IReadOnlyList<string>? TestModeDeviceIds { get; private init; }

    /// <param name="policy">None where the mediation has been told in another way.</param>
    public sealed class Builder(KAdsMediation mediation, IDataProtection? policy)
    {
        /// <summary>
        /// A missing policy becomes NoDataProtection, which is neither of the two kinds that
        /// Configurator.SetDataProtection passes on, so the start then sends no consent.
        /// </summary>
        private InitParameters built = new(mediation, policy ?? new NoDataProtection());

        public Builder SetAppKey(string? key) => Set(built with { AppKey = key });
        public Builder SetChildrenPrivacyProtection(bool isOn) => Set(built with { IsChildrenPrivacyProtectionEnabled = isOn });
        public Builder SetContentRating(ContentRating highest) => Set(built with { ContentRating = highest });
        /// <summary>
        /// A further call replaces the earlier ids instead of adding to them.
        /// </summary>
        public Builder SetBannerAdUnitIds(params IReadOnlyList<string> ids) => Set(built with { BannerAdUnitIds = KAdsSDK.ValidateList(ids) });
        public Builder SetStandardInterstitialAdUnitIds(params IReadOnlyList<string> ids) => Set(built with { StandardInterstitialAdUnitIds = KAdsSDK.ValidateList(ids) });
        public Builder SetPostBidInterstitialAdUnitId(string? id) => Set(built with { PostBidInterstitialAdUnitId = id });
        public Builder SetStandardRewardedVideoAdUnitIds(params IReadOnlyList<string> ids) => Set(built with { StandardRewardedVideoAdUnitIds = KAdsSDK.ValidateList(ids) });
        public Builder SetPostBidRewardedVideoAdUnitId(string? id) => Set(built with { PostBidRewardedVideoAdUnitId = id });
        public Builder SetGoogleAdMobPreloadEnabled(bool isOn) => Set(built with { GoogleAdMobPreloadEnabled = isOn });

        public Builder SetSegments(string name, IReadOnlyDictionary<string, string> segments) =>
            Set(built with { SegmentName = name, Segments = KAdsSDK.ValidateDictionary(segments) });

        /// <summary>
        /// Unless this is called the list stays null, and StartKAds skips sdk.SetTestMode.
        /// </summary>
        public Builder SetTestMode(params IReadOnlyList<string> deviceIds) => Set(built with { TestModeDeviceIds = KAdsSDK.ValidateList(deviceIds) });

        /// <summary>
        /// Later setters put a new copy into the builder, so a record already handed out doesn't
        /// change.
        /// </summary>
        public InitParameters Build() => built;

        private Builder Set(InitParameters parameters)
        {
            built = parameters;
            return this;
        }
    }
}
