/*
 * A wheel prize that gives a sticker through Winnings and then reports back to the wheel.
 */
using SkiaSharp;

namespace Wubbix.Collections;

public sealed class LuckyWheelStickerBonus : LuckyWheelBonus
{
    public override string ID => nameof(LuckyWheelStickerBonus);
    public override Prize Prize => Prize.Sticker;

    protected override (string? Name, SKColor? Dye) Picture => ("marks/sticker", null);

    public override void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        Log.Message("Lucky Wheel: Receive a sticker");
        wheel.IsReceivingReward = true;
        // False means that no book was opened, so the flag is cleared before the callback runs.
        if (!Winnings.GiveSticker()) wheel.IsReceivingReward = false;
        afterReceiveBonus();
    }
}
