namespace Wubbix.Ads;

/// <summary>How an ad is shown. Without a word about it, a banner goes to the middle of the lower edge.</summary>
/// <param name="EntryPoint">What it is shown for.</param>
/// <param name="RewardToken">Comes back to whoever pays rewards on a server.</param>
public sealed record ShowParams(string EntryPoint, IReadOnlyDictionary<string, string> RewardToken, BannerLayout BannerLayout)
{
    public sealed class Builder
    {
        private ShowParams built = new("", new Dictionary<string, string>(), new());

        public Builder SetEntryPoint(string entryPoint) => Set(built with { EntryPoint = entryPoint });
        public Builder SetRewardToken(IReadOnlyDictionary<string, string> token) => Set(built with { RewardToken = KAdsSDK.ValidateDictionary(token) });
        public Builder SetBannerLayout(BannerLayout layout) => Set(built with { BannerLayout = layout });

        public ShowParams Build() => built;

        private Builder Set(ShowParams parameters)
        {
            built = parameters;
            return this;
        }
    }
}
