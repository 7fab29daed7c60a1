/*
 * Maps coin tiers and reward types to picture names through extension methods; whatever has no
 * case of its own falls back to a coin picture, so a new reward type needs its own line.
 */
namespace Wubbix.Collections;

public static class RewardPictures
{
    public static string Picture(this CoinsTier tier) => tier switch
    {
        CoinsTier.CoinsTiny => "marks/coin",
        CoinsTier.CoinsSmall => "marks/coins",
        _ => "marks/coins-big",
    };

    public static string Picture(this DailyRewardItem.RewardType type) => type switch
    {
        DailyRewardItem.RewardType.SmallBag => "prizes/bag-small",
        DailyRewardItem.RewardType.BigBag => "prizes/bag-big",
        DailyRewardItem.RewardType.Sticker => "marks/sticker",
        DailyRewardItem.RewardType.LuckyWheelSpin => "icons/wheel",
        _ => "marks/coins",
    };
}
