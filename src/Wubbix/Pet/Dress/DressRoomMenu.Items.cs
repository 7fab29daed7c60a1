using Wubbix.Progress;

namespace Wubbix.Pet;

/// <summary>What the buttons of the things ask of their room.</summary>
public sealed partial class DressRoomMenu
{
    /// <summary>The thing that the pet tries on before it is paid for.</summary>
    public CustomizeElementButton? PaySpotButton => null;

    /// <summary>Costs nothing during a present event.</summary>
    public bool IsFreeItem(CreateElement element) => false;

    public void ShowPaySpot(CustomizeElementButton button) { }
    public void HidePaySpot() { }
    public void SelectButton(CustomizeElementButton button) { }
    public void ShowAssetName(CreateElement? element) { }

    /// <summary>Counts what is new behind each tab.</summary>
    public void SetCounters() { }
}
