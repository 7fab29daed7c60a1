namespace Wubbix.Collections;

/// <summary>A chest that gives two things or coins.</summary>
public sealed partial class ChestPanel : Panel
{
    /// <summary>Where the chest comes from. The names are part of analytics.</summary>
    public enum Source
    {
        DailyReward = 0,
        FlyingChest = 1,
        StickerPageReward = 2,
        LuckyWheel = 3,
    }

    /// <summary>Opens a chest; <paramref name="count"/> tells how many further ones came before it.</summary>
    public void Show(Source source, int count) => Show();

    public override void Hide()
    {
        base.Hide();
        SignalBus.Instance.Fire(new ChestPanelActivatedSignal(false));
    }
}
