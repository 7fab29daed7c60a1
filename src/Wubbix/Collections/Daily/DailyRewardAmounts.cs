/*
 * Prepares the list of daily amounts before it is shown: Adjust swaps what can't be given for
 * coins, and TierOf ranks an amount within the list.
 */
using static Wubbix.Collections.DailyRewardItem;

namespace Wubbix.Collections;

/// <summary>What the days bring: whatever this player can't get becomes coins.</summary>
public static class DailyRewardAmounts
{
    private const int CoinsOtherwise = 50, LowestCode = -4;

    public static List<int> Adjust(IReadOnlyList<int> amounts) => amounts.Select(amount => CanBeGiven(amount) ? amount : FallBackToCoins(amounts, amount)).ToList();

    /// <summary>
    /// With 50, -1, 100 and 500, 500 is medium, 100 small and 50 tiny. Codes below 0 are kept out
    /// of the minimum, or 50 would count as small. If all are equal, all are medium.
    /// </summary>
    public static CoinsTier TierOf(int amount, IReadOnlyList<int> amounts) =>
        amount >= amounts.Max() ? CoinsTier.CoinsMedium : amount > amounts.Where(static coins => coins >= 0).DefaultIfEmpty().Min() ? CoinsTier.CoinsSmall : CoinsTier.CoinsTiny;

    private static bool CanBeGiven(int amount) => GetRewardTypeFromInt(amount) switch
    {
        RewardType.Coins => amount > 0,
        RewardType.Sticker => StickersCreateData.IsStickersActivated && StickersCreateData.Instance.HasStickersToComplete(),
        RewardType.LuckyWheelSpin => LuckyWheelManager.Instance.IsEnabled,
        _ => true,
    };

    private static int FallBackToCoins(IReadOnlyList<int> amounts, int amount)
    {
        int coins = amounts.Max() is > 0 and var most ? most : CoinsOtherwise;
        // An unknown code such as -7 counts as Coins but isn't above 0, so it ends here.
        if (amount < LowestCode) AppManager.LogException($"DailyReward: wrong param. defaulted to {coins} coins");
        return coins;
    }
}
