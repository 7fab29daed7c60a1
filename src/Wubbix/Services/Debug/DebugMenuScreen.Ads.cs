using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Goes through all occasions on which an ad can be shown, one with each press. The usual rules hold, so that they can be tried too.</summary>
public sealed partial class DebugMenuScreen
{
    private static readonly AdFlow[] _interstitialAds =
    [
        AdFlow.Change, AdFlow.Create, AdFlow.CreateMid, AdFlow.CreateEnd, AdFlow.Quest, AdFlow.Colorize, AdFlow.Greenscreen, AdFlow.GachaClaim,
        AdFlow.DailyCoinsClaim, AdFlow.AlbumSpecialClosed, AdFlow.Play, AdFlow.PlayEnd, AdFlow.CrossPromoIcon, AdFlow.GuessInter, AdFlow.GameRound,
        AdFlow.GameDone, AdFlow.TabChange, AdFlow.CloseRoom, AdFlow.DailyReward, AdFlow.Rhythm, AdFlow.VoiceRepeat, AdFlow.BlenderDrink,
        AdFlow.StickersFlowMid, AdFlow.StickersFlowEnd, AdFlow.ClosePhoto, AdFlow.CrossPromoAltInterstitial, AdFlow.PetID, AdFlow.DailyEmotions,
        AdFlow.LuckyWheel,
    ];

    private static readonly AdFlow[] _rewardAds =
    [
        AdFlow.BuySlime, AdFlow.GetEnergy, AdFlow.Guess, AdFlow.BuyCoins, AdFlow.DoubleGacha, AdFlow.DoubleDailyCoins, AdFlow.QuestHint, AdFlow.QuestSolve,
        AdFlow.CardSpecialOffer, AdFlow.BuyElement, AdFlow.BuyRhythm, AdFlow.ContinueGame, AdFlow.EnergyDrink, AdFlow.AnotherChest, AdFlow.FlyingChest,
        AdFlow.StickersRV, AdFlow.SeasonAnotherRV, AdFlow.MoleRV, AdFlow.FlyingLuckyWheel, AdFlow.LuckyWheelSpin,
    ];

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
