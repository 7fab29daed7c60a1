namespace Wubbix.Challenges;

/// <summary>What a guess costs: a wait before the next one, or an ad after some or all of them.</summary>
public enum GuessMode
{
    Rewarded = 0,
    Interstitial = 1,
    InterstitialOnFail = 2,
    InterstitialOnSuccess = 3,
}
