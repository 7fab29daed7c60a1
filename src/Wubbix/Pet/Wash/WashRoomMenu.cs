using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet is washed and healed.</summary>
public sealed partial class WashRoomMenu : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static WashRoomMenu? Instance => Stage.Current.Scenes.Get<WashRoomMenu>();

    public static Node Build() => new("WashRoomMenu", Rect.Fill()) { new WashRoomMenu() };
}
