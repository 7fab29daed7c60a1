/*
 * Numbers the kinds of reward that a mission can carry.
 */
namespace Wubbix.Collections;

public enum MissionReward
{
    CoinsSmall = 0,
    CoinsMedium = 1,
    CoinsLarge = 2,
    Sticker = 3,
    Chest = 4,
}
