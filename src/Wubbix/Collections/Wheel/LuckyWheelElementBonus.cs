/*
 * Gives catalogue things a shared payout: after the ad step the element is handed over, the wheel
 * dismisses the prize, and the callback follows one second later.
 */
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>A thing of the catalogue.</summary>
public abstract class LuckyWheelElementBonus(CreateElement element) : LuckyWheelBonus
{
    private const float LeaveSeconds = 1;

    public CreateElement Element => element;
    /// <summary>
    /// GetType gives the concrete class, whose name is what Read matches.
    /// </summary>
    public override string ID => $"{GetType().Name}.{element.Name}";
    public override Prize Prize => Prize.Element(element);

    protected override (string? Name, SKColor? Dye) Picture => ElementPicture.Of(element);

    public override void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        Winnings.HandOver(Prize);
        wheel.DismissPrize();
        GameUtils.DelayedActionInvoke(wheel, afterReceiveBonus, LeaveSeconds);
    }
}
