namespace Wubbix.App;

/// <summary>One feature's hold on the busy overlay. Others may wait behind it, too: each lowers only what it has raised.</summary>
public sealed class BusyHold
{
    public bool IsHeld { get; private set; }

    public void Set(bool isBusy)
    {
        if (isBusy == IsHeld) return;
        IsHeld = isBusy;
        if (isBusy) AppManager.BusyPanelShow(isVisible: true);
        else AppManager.BusyPanelHide();
    }
}
