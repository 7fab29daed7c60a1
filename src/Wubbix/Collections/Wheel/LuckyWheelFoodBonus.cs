/*
 * Hands the food over before the ad step, then waits one second before letting that step begin.
 */
namespace Wubbix.Collections;

public sealed class LuckyWheelFoodBonus(CreateElementFood food) : LuckyWheelElementBonus(food)
{
    public override void ReceiveBonusBeforeAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        Winnings.HandOver(Prize);
        GameUtils.DelayedInvoke(wheel, afterReceiveBonus, 1);
    }
}
