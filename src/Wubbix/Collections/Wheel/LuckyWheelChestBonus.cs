/*
 * A chest prize that gives way to the chest panel's own show.
 */
using SkiaSharp;

namespace Wubbix.Collections;

public sealed class LuckyWheelChestBonus : LuckyWheelBonus
{
    public override string ID => nameof(LuckyWheelChestBonus);
    public override Prize Prize => Prize.Chest(ChestPanel.Source.LuckyWheel);

    protected override (string? Name, SKColor? Dye) Picture => ("prizes/chest", null);

    public override void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        // Set before the panel opens, because the manager's MakeRoom ignores a wheel without this
        // flag.
        wheel.IsReceivingReward = true;
        CommonUIManager.ChestPanel?.Show(ChestPanel.Source.LuckyWheel, 0);
        afterReceiveBonus();
    }
}
