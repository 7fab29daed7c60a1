using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>The pet tells how it feels today.</summary>
public sealed partial class DailyEmotionsManager : Panel
{
    public void Init() => Hide();
}
