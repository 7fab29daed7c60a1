using Wubbix.Ui;

namespace Wubbix.Services;

/// <summary>The button that leads to what we promise about the player's data.</summary>
public sealed partial class PrivacyPolicyButton : Panel
{
    public void Init() => Hide();
    public void SetActive(bool active) => Node.Active = active;
}
