using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>The button that leads to what we promise about the player's data.</summary>
public sealed class PrivacyPolicyButton : ServiceButton
{
    public override bool IsWanted => true;

    public static Node Build()
    {
        var button = SideButton.Build("PrivacyPolicyButton", SideButton.Place.LeftPrivacy, "icons/privacy", "Privacy", -3, static () => GateManager.OpenPolicy(1));
        button.Add(new PrivacyPolicyButton());
        return button;
    }
}
