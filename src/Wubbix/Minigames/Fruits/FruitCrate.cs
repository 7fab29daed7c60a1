using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The crate that catches the fruits: a floor, two walls that go on above it, and the line under which all must stay.</summary>
internal static class FruitCrate
{
    /// <summary>What lands here is heard.</summary>
    public const string FLOOR = "Floor";

    // On the drawing board, from inside.
    public const float Left = 30, Right = 570, Floor = 1252, Line = 556;

    private const float Sky = -600, Outside = 200, Middle = Canvas.BoardWidth / 2;

    private static readonly PaperStyle Dots = new(static sheet =>
    {
        float reach = sheet.Width / 2;
        for (int row = 0; row < 28; row++)
            for (float x = -reach + row % 2 * 45; x < reach; x += 90) sheet.Line(FormattableString.Invariant($"M{x} {row * 52 - sheet.Height / 2}h.1"), new(0xFFFFBB79), 52);
    });

    /// <summary>The wall behind everything.</summary>
    public static Node BuildGround() => new("Ground", Rect.OnBoard(Middle, 700, 2430, 1400)) { new Paper(Dots) };

    public static Node Build() => new("Crate", Rect.Fill())
    {
        new Node("Back", Rect.OnBoard(300, 881, 572, 790)) { new Image("minigames/fruit/crate-back") { Style = PictureStyle.WithEdge(7, 790) } },
        new Node("Front", Rect.OnBoard(300, 893, 624, 846)) { new Image("minigames/fruit/crate-front") { Style = PictureStyle.WithEdge(5, 846) } },
        Wall("LeftWall", Left - Outside, Sky, Left, Floor), Wall("RightWall", Right, Sky, Right + Outside, Floor),
        Wall(FLOOR, Left - Outside, Floor, Right + Outside, Floor + Outside),
    };

    private static Node Wall(string name, float left, float top, float right, float bottom)
    {
        var size = new Vector2(right - left, bottom - top);
        return new(name, Rect.OnBoard((left + right) / 2, (top + bottom) / 2, size.X, size.Y)) { new Body(BodyKind.Fixed) { Friction = name == FLOOR ? .5f : .1f }, new BoxShape() };
    }
}
