using Wubbix.App;
using Wubbix.Ui;

namespace Wubbix.Collections;

/// <summary>A chest full of rewards.</summary>
public sealed partial class ChestPanel : Panel
{
    public override void Hide()
    {
        base.Hide();
        SignalBus.Instance.Fire(new ChestPanelActivatedSignal(false));
    }
}
