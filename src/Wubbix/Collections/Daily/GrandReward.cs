/*
 * Turns a daily reward into a prize in two steps: Keep puts it among the winnings at the claim,
 * and Open presents it after the celebration. Both must sort the types alike, or the prize shown
 * would differ from the one kept. Coins don't belong here, as they would fall through to the
 * sticker; the panel pays them itself.
 */
using static Wubbix.Collections.DailyRewardItem;

namespace Wubbix.Collections;

/// <summary>Rewards that are more than coins: kept when they are claimed, and shown when the way is free.</summary>
public static class GrandReward
{
    public static void Keep(RewardType type) => Winnings.Keep(PrizeOf(type));

    public static void Open(RewardType type)
    {
        switch (type)
        {
            case RewardType.SmallBag or RewardType.BigBag:
                CommonUIManager.ChestPanel?.Show(ChestPanel.Source.DailyReward, 0);
                break;
            case RewardType.LuckyWheelSpin:
                Winnings.HandOver(Prize.Spin);
                break;
            default:
                // Reported only when a sticker was really given.
                if (Winnings.GiveSticker()) AppManager.AnalyticsEvent("StickerUnlockedReward");
                break;
        }
    }

    private static Prize PrizeOf(RewardType type) => type switch
    {
        RewardType.SmallBag or RewardType.BigBag => Prize.Chest(ChestPanel.Source.DailyReward),
        RewardType.LuckyWheelSpin => Prize.Spin,
        _ => Prize.Sticker,
    };
}
