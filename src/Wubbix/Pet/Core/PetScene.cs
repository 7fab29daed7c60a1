using Engine;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>
/// The pet with all that lies on it, from the back to the front: its face, the furniture of its rooms, and what the player holds.
/// </summary>
public static class PetScene
{
    /// <summary>A unit of the drawing boards in the world.</summary>
    public const float Pixel = 2 * SlimeScene.CameraSize / Canvas.BoardHeight;

    public static Node Build()
    {
        var manager = new WubbixManager();
        return new("Pet")
        {
            manager,
            PetFace.Build(),
            DirtManager.Build(),
            manager.BuildEffects(),
            BuildFurniture(),
            FlyManager.Build(),
            new Node("WashRoom") { new WashRoom() },
        };
    }

    /// <summary>Table cloth, tiles and blanket: paper under the tools and foods, which belong to the world.</summary>
    private static Node BuildFurniture() => Canvas.Build("Furniture");
}
