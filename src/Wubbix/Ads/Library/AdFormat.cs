namespace Wubbix.Ads;

/// <summary>The kinds of ads as the plugin numbers them.</summary>
public enum AdFormat
{
    Banners = 1,
    Interstitials = 2,
    RewardedVideos = 4,
}
