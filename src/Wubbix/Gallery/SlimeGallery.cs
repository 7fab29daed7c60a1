using Engine;

namespace Wubbix.Gallery;

/// <summary>The player's slimes on their shelves.</summary>
public sealed partial class SlimeGallery : Component
{
    /// <summary>What all slimes for sale cost together, in credits.</summary>
    public static int GetTotalGalleryCost() => 0;
}
