namespace Wubbix.Gallery;

/// <summary>Slimes that belong together, in their order.</summary>
/// <param name="Icon">A picture of the art folder.</param>
/// <param name="IsHidden">For slimes of special modes, which no player chooses as such.</param>
public sealed record SlimeShelf(string Title, string Icon, bool IsHidden)
{
    public List<SlimeUIElement> Slimes { get; } = [];
}
