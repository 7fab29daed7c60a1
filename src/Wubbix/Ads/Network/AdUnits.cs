namespace Wubbix.Ads;

/// <summary>The names under which a mediation knows the places of its ads.</summary>
/// <param name="AppOpen">Greets players who come back; not every network has one.</param>
/// <param name="InterstitialExperiment">In place of the usual one for those with whom it is tried.</param>
/// <param name="AppKey">Only for a mediation that wants one.</param>
public sealed record AdUnits(string Interstitial, string Rewarded, string Banner, string? AppOpen = null, string? InterstitialExperiment = null, string? AppKey = null, string? PostBidInterstitial = null, string? PostBidRewarded = null);
