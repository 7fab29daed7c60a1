namespace Wubbix.Ads;

/// <summary>The names under which a mediation knows the places of its ads.</summary>
/// <param name="AppKey">Only for a mediation that wants one.</param>
public sealed record AdUnits(string Interstitial, string Rewarded, string Banner, string? AppKey = null, string? PostBidInterstitial = null, string? PostBidRewarded = null);
