using System.Numerics;

namespace Wubbix.Pet;

public sealed partial class DirtManager
{
    /// <summary>Width by height of the screen for which the places are measured.</summary>
    private const float UsualRatio = 9 / 16f;

    // Pixels of the drawing boards, from the middle to the right and up. They keep clear of eyes and mouth, and of the buttons at both sides.
    // Beginners wash the first four.
    private static readonly Vector2[] DirtPlaces =
    [
        new(135, 290), new(-168, -138), new(112, -232), new(-140, 268),
        new(-45, 268), new(112, -160), new(-104, -290), new(15, 335), new(186, -140), new(2, -330),
        new(-85, 376), new(-165, -215), new(95, 380), new(30, -165), new(-190, -290), new(140, -370),
        new(-30, -228), new(186, -306), new(50, -368), new(100, -300),
    ];

    // Clear of both tools.
    private static readonly (Vector2 Place, float Size)[] PoopPlaces =
        [(new(-262, -270), 122), (new(268, -250), 98), (new(-36, -372), 92), (new(68, -348), 84)];

    public static Node Build()
    {
        var manager = new DirtManager();
        foreach (var (i, place) in DirtPlaces.Index()) manager.Hang(manager.dirtItems, DirtItem.Build(place.X * PetScene.Pixel, place.Y * PetScene.Pixel, i));
        foreach (var (place, size) in PoopPlaces) manager.Hang(manager.poopItems, PoopItem.Build(place.X * PetScene.Pixel, place.Y * PetScene.Pixel, size));
        manager.petDirtChildren.Add(new Node("Sickness") { manager.sickness }.Hidden());
        manager.petDirtChildren.Layer = Layer.Named("PetDirt");
        return new("DirtManager") { manager, manager.petDirtChildren };
    }

    private void Hang<T>(List<T> items, Node node) where T : Cleanable
    {
        petDirtChildren.Add(node);
        items.Add(node.Get<T>()!);
    }

    /// <summary>A wider screen shows more of the pet.</summary>
    private void SpreadOverScreen()
    {
        float widening = GameUtils.ScreenRatio / UsualRatio;
        foreach (var item in petDirtChildren.Children) item.Position *= new Vector3(widening, 1, 1);
    }
}
