namespace Wubbix.Services;

/// <summary>The button that leads to what we promise about the player's data.</summary>
public sealed partial class PrivacyPolicyButton : Panel
{
    public void Init() => Hide();

    /// <summary>Decides anew whether this screen has the button.</summary>
    public void Refresh(string? productId = null) { }

    public void SetActive(bool active) => Node.Active = active;
}
