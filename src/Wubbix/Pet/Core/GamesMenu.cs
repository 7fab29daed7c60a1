using Engine;

namespace Wubbix.Pet;

/// <summary>The board with all minigames.</summary>
public sealed partial class GamesMenu : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static GamesMenu? Instance => Stage.Current.Scenes.Get<GamesMenu>();

    public static Node Build() => new("GamesMenu", Rect.Fill()) { new GamesMenu() };

    public void Show() => IsActive = true;
    public void Hide() => IsActive = false;
}
