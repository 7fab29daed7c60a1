using Engine;
using Wubbix.Progress;

namespace Wubbix.Gallery;

/// <summary>The player's slimes on their shelves.</summary>
public sealed partial class SlimeGallery : Component
{
    /// <summary>What all slimes for sale cost together, in credits.</summary>
    public static int GetTotalGalleryCost() => 0;

    /// <summary>The pictures of a colour's bottle: the glass, and what is dyed in it.</summary>
    public static (string Container, string Fill) GetColorSprite(ProtoColorType type) => type switch
    {
        ProtoColorType.Normal => ("colours/bottle", "colours/bottle-dye"),
        ProtoColorType.EyeShadow => ("colours/powder", "colours/powder-dye"),
        _ => throw new ArgumentException($"Undefined proto color type: {type}"),
    };
}
