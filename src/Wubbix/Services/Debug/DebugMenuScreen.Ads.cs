using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Goes through all occasions on which an ad can be shown, one with each press. The usual rules hold, so that they can be tried too.</summary>
public sealed partial class DebugMenuScreen
{
    /// <summary>What the milestone road asks for is tried there.</summary>
    private static readonly AdFlow[] _interstitialAds = [.. ApplicationHelper.InterstitialAds.Except([AdFlow.MPClosed])];
    private static readonly AdFlow[] _rewardAds = [.. ApplicationHelper.RewardAds.Except([AdFlow.MilestoneRV])];

    private readonly Dictionary<AdType, int> _adIndices = new() { [AdType.Interstitial] = 0, [AdType.Rewarded] = 0 };

    public void ShowInterstitial() => ShowAd(_interstitialAds, AdType.Interstitial);
    public void ShowRV() => ShowAd(_rewardAds, AdType.Rewarded);

    private void ShowAd(AdFlow[] list, AdType format)
    {
        var placement = list[_adIndices[format]++ % list.Length];
        Say($"Showing {format} for flow {placement}.");
        Log.Message($"Showing ad: {placement}");
        AdManager.TryShowAd(placement,
            onComplete: () => Log.Message($"Ad {placement} completed"),
            onError: () => Log.Message($"Ad {placement} failed"),
            onSkip: () => Log.Message($"Ad {placement} skipped"),
            onUnavailable: () =>
            {
                Say($"Ad {format} for flow {placement} is unavailable. Try again with the next flow.", isFault: true);
                Log.Message($"Ad {placement} unavailable");
            });
    }
}
