using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet is fed.</summary>
public sealed partial class EatRoomMenu : Component
{
    /// <summary>None until its scene is there.</summary>
    public static EatRoomMenu? Instance => Stage.Current.Scenes.Get<EatRoomMenu>();

    public void ShowFoodStore() { }
}
