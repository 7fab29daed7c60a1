/*
 * Logs that something to wear is received, and leaves the handing over, the dismissal and the
 * delay to the base class.
 */
namespace Wubbix.Collections;

/// <summary>Something to dress the pet with.</summary>
public sealed class LuckyWheelCustomizationAssetBonus(CreateElement asset) : LuckyWheelElementBonus(asset)
{
    public override void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        Log.Message("Lucky Wheel: Receive a customization asset");
        base.ReceiveBonusAfterAd(wheel, afterReceiveBonus);
    }
}
