using Engine;

namespace Wubbix.Pet;

/// <summary>The ways that most rooms share, below the top bar: to the daily missions and to the pet's card.</summary>
public sealed class TopMenu : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static TopMenu? Instance => Stage.Current.Scenes.Get<TopMenu>();

    public Node MissionsHolder { get; } = SideButton.Build("MissionsHolder", SideButton.Left(0), "icons/missions", "Missions", 4, null).Hidden();
    public Node IdHolder { get; } = SideButton.Build("IdHolder", SideButton.Right(0), "icons/pet-card", "My card", 4, null).Hidden();

    public static Node Build()
    {
        var menu = new TopMenu();
        return new("TopMenu", Rect.Fill()) { menu, menu.MissionsHolder, menu.IdHolder };
    }

    public new bool IsActive { get => Node.Active; set => Node.Active = value; }
}
