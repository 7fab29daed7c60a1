using Engine;

namespace Wubbix.Pet;

/// <summary>The pet with all that lies on it, from the back to the front: its face, the furniture of its rooms, and what the player holds.</summary>
public static class PetScene
{
    public static Node Build() => new("Pet")
    {
        new WubbixManager(),
        PetFace.Build(),
        DirtManager.Build(),
        BuildFurniture(),
        new Node("WashRoom") { new WashRoom() },
    };

    /// <summary>Table cloth, tiles and blanket: paper under the tools and foods, which belong to the world.</summary>
    private static Node BuildFurniture() => Canvas.Build("Furniture");
}
