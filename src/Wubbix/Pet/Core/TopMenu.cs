using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>The ways that most rooms share, below the top bar: to the daily missions and to the pet's card.</summary>
public sealed class TopMenu : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static TopMenu? Instance => Stage.Current.Scenes.Get<TopMenu>();

    /// <summary>Wiggles until the player has looked at the card.</summary>
    public Animator IdAttention { get; } = new(new Choreography().Start("Wiggles", SideButton.Wiggle));

    public Node MissionsHolder { get; } = MissionsUIButton.Build();
    public Node IdHolder { get; } = SideButton.Build("IdHolder", SideButton.Place.RightCard, "icons/pet-card", "My card", -4,
        () => PetIDHandler.Instance?.TogglePanel());

    public TopMenu() => IdHolder.Find("Icon")!.Add(IdAttention);

    public static Node Build()
    {
        var menu = new TopMenu();
        return new("TopMenu", Rect.Fill()) { menu, menu.MissionsHolder, menu.IdHolder };
    }

    public bool IsActive { get => Node.Active; set => Node.Active = value; }
}
