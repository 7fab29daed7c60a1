using Engine;

namespace Wubbix.Pet;

/// <summary>The shelves where food is bought.</summary>
public sealed partial class FoodStore : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static FoodStore? Instance => Stage.Current.Scenes.Get<FoodStore>();

    public static Node Build() => new("FoodStore", Rect.Fill()) { new FoodStore() };

    public void Show() { }
    public void Hide() => IsActive = false;
}
