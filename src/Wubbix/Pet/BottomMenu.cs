using Engine;

namespace Wubbix.Pet;

/// <summary>The tabs that lead to the pet's rooms.</summary>
public sealed partial class BottomMenu : Component
{
    /// <summary>None until its scene is there.</summary>
    public static BottomMenu? Instance => Stage.Current.Scenes.Get<BottomMenu>();

    public void InitMode() { }

    /// <summary>Counts what is new and not yet looked at.</summary>
    public void SetCountNewBadge() { }

    /// <summary>Goes to a room, then does what is to be done there.</summary>
    public void OnPressToggle(WubbixManager.State state, Action? action = null) => action?.Invoke();
}
