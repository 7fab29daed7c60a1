namespace Wubbix.Collections;

/// <summary>A chest full of rewards.</summary>
public sealed partial class ChestPanel : Panel
{
    /// <summary>Where the chest comes from.</summary>
    public enum Source
    {
        FlyingChest = 1,
    }

    public void Show(Source source, int count) => Show();

    public override void Hide()
    {
        base.Hide();
        SignalBus.Instance.Fire(new ChestPanelActivatedSignal(false));
    }
}
