using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet is dressed.</summary>
public sealed partial class DressRoomMenu : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static DressRoomMenu? Instance => Stage.Current.Scenes.Get<DressRoomMenu>();

    public static Node Build() => new("DressRoomMenu", Rect.Fill()) { new DressRoomMenu() };

    /// <param name="category">"slime", "color", "deco", "eyes" or "accessory".</param>
    public void SetCategory(string category) { }

    /// <summary>The room that the player goes back to.</summary>
    public void SetPrevState(WubbixManager.State state) { }
}
