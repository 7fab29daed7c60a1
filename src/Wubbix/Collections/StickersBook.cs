namespace Wubbix.Collections;

/// <summary>The player's stickers.</summary>
public sealed partial class StickersBook : Component
{
    /// <summary>Opens the book over the pet.</summary>
    public static void OpenStickers() { }
}
