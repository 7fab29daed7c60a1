using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet is dressed.</summary>
public sealed partial class DressRoomMenu : Component
{
    /// <summary>None until its scene is there.</summary>
    public static DressRoomMenu? Instance => Stage.Current.Scenes.Get<DressRoomMenu>();

    /// <param name="category">"slime", "color", "deco", "eyes" or "accessory".</param>
    public void SetCategory(string category) { }
}
