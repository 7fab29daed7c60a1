using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet is fed.</summary>
public sealed partial class EatRoomMenu : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static EatRoomMenu? Instance => Stage.Current.Scenes.Get<EatRoomMenu>();

    public static Node Build() => new("EatRoomMenu", Rect.Fill()) { new EatRoomMenu() };

    public void ShowFoodStore() => FoodStore.Instance?.Show();
}
