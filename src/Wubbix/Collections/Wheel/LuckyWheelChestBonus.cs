namespace Wubbix.Collections;

public sealed class LuckyWheelChestBonus : LuckyWheelBonus
{
    public override string ID => nameof(LuckyWheelChestBonus);
    public override Prize Prize => Prize.Chest(ChestPanel.Source.LuckyWheel);

    public override void ShowOn(Image icon) => icon.Name = "prizes/chest";

    public override void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        wheel.IsReceivingReward = true;
        CommonUIManager.ChestPanel?.Show(ChestPanel.Source.LuckyWheel, 0);
        afterReceiveBonus();
    }
}
