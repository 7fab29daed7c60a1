using Engine;

namespace Wubbix.Pet;

/// <summary>The tabs that lead to the pet's rooms.</summary>
public sealed partial class BottomMenu : Component
{
    /// <summary>None until its scene is there.</summary>
    public static BottomMenu? Instance => Stage.Current.Scenes.Get<BottomMenu>();

    public static Node Build() => new("BottomMenu", Rect.Fill()) { new BottomMenu() };

    public new bool IsActive { get => Node.ActiveInScene; set => Node.Active = value; }

    /// <summary>1 has a tab for the dress room; 0 leads there from the sleep room.</summary>
    public int Mode { get; private set; } = 1;

    public void Init() { }
    public void InitMode() { }

    /// <summary>Marks the tab of the room that the pet is in.</summary>
    public void Set(WubbixManager.State state) { }

    /// <summary>Shows the tabs that the player knows already.</summary>
    public void SetOnboardingState() { }

    /// <summary>Goes to a room, then does what is to be done there.</summary>
    public void OnPressToggle(WubbixManager.State state, Action? action = null)
    {
        WubbixManager.Instance?.SetAppState(state);
        action?.Invoke();
    }

    /// <summary>Pays for a good night's sleep.</summary>
    public void OnLamp() { }

    /// <summary>The pet is less tired, but not because it has slept.</summary>
    public void AddWakefulness(float value) { }

    /// <summary>Points at what the player hasn't found yet.</summary>
    public void ShowFinger() { }

    /// <summary>The way to the wash room asks to be taken.</summary>
    public void WashCTA() { }
    public void SleepCTA() { }

    /// <summary>Where the energy drink stands.</summary>
    public Node? GetEnergyDrinkPos() => null;

    /// <summary>Counts what is new and not yet looked at.</summary>
    public void SetCountNewBadge() { }
}
