using System.Numerics;

namespace Wubbix.Pet;

public sealed partial class DirtManager
{
    /// <summary>Width by height of the screen for which the places are measured.</summary>
    private const float UsualRatio = 9 / 16f;

    // Pixels of the drawing boards, from the middle to the right and up. They keep clear of eyes and mouth.
    // Beginners wash the first four.
    private static readonly Vector2[] DirtPlaces =
    [
        new(244, 214), new(-252, -152), new(112, -232), new(-190, 246),
        new(-285, 44), new(280, -44), new(-104, -290), new(24, 318), new(214, -158), new(2, -330),
        new(-74, 372), new(-296, 172), new(292, 96), new(-200, -212), new(296, 322), new(-290, 330),
        new(148, 352), new(186, -306), new(8, -214), new(-186, -366),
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
