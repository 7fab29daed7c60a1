using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>The button that leads to what we promise about the player's data.</summary>
public sealed class PrivacyPolicyButton : Panel
{
    public static Node Build()
    {
        var panel = new PrivacyPolicyButton();
        var button = SideButton.Build("PrivacyPolicyButton", SideButton.Place.LeftPrivacy, "icons/privacy", "Privacy", -3, static () => GateManager.OpenPolicy(1));
        button.Add(panel);
        return button;
    }

    public void Init()
    {
        ModalPanel.OnEnableAction += Refresh;
        ModalPanel.OnDisableAction += Refresh;
        IAPManager.OnStoreUpdate += Refresh;
        Refresh();
    }

    /// <summary>Decides anew whether this screen has the button.</summary>
    /// <param name="from">What has just opened, closed or been bought.</param>
    public void Refresh(string? from = null) => SetActive(NoAdsPanel.HasRoomForButtons);

    public void SetActive(bool active) => Node.Active = active;

    protected override void OnDestroy()
    {
        ModalPanel.OnEnableAction -= Refresh;
        ModalPanel.OnDisableAction -= Refresh;
        IAPManager.OnStoreUpdate -= Refresh;
    }
}
