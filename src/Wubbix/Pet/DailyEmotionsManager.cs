using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>The pet tells how it feels today.</summary>
public sealed partial class DailyEmotionsManager : Panel
{
    public void Init() => Hide();

    /// <summary>True when the pet had something to tell.</summary>
    public bool ShowIfNeeded() => false;
}
