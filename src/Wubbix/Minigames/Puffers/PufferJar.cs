using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The glass around the puffers: two walls that go on above the rim, and a bottom with round corners.</summary>
internal static class PufferJar
{
    /// <summary>Puffers that land here are heard.</summary>
    public const string BOTTOM = "JarColliderBottom";

    // On the drawing board: the glass from inside, and what is outside of it.
    private const float Left = 60, Right = 540, Bottom = 974, NeckLeft = 112, NeckRight = 488, NeckEnd = 300, ShoulderEnd = 396, Sky = -1400, Outside = 90, CornerRadius = 100;

    private const int CornerSteps = 4;

    public static Node Build() => new("JarColliders", Rect.Fill()) { Wall("Left", Left, NeckLeft, -1), Wall("Right", Right, NeckRight, 1), BuildBottom() };

    /// <param name="outward">-1 on the left, 1 on the right.</param>
    private static Node Wall(string side, float wall, float neck, int outward)
    {
        float outside = wall + outward * Outside;
        return new("JarCollider" + side, Middle())
        {
            new Body(BodyKind.Fixed) { Friction = .05f },
            Shape(new(wall, ShoulderEnd), new(wall, Bottom), new(outside, Bottom), new(outside, ShoulderEnd)),
            Shape(new(neck, NeckEnd), new(wall, ShoulderEnd), new(outside, ShoulderEnd), new(outside, NeckEnd)),
            Shape(new(neck, Sky), new(neck, NeckEnd), new(outside, NeckEnd), new(outside, Sky)),
        };
    }

    private static Node BuildBottom()
    {
        var node = new Node(BOTTOM, Middle())
        {
            new Body(BodyKind.Fixed) { Friction = .3f },
            Shape(new(Left - Outside, Bottom), new(Right + Outside, Bottom), new(Right + Outside, Bottom + Outside), new(Left - Outside, Bottom + Outside)),
        };
        AddCorner(node, Left, 1);
        AddCorner(node, Right, -1);
        return node;
    }

    /// <param name="inward">The direction from the wall to the middle.</param>
    private static void AddCorner(Node node, float wall, int inward)
    {
        for (int i = 0; i < CornerSteps; i++) node.Add(Shape(new(wall, Bottom), OnArc(i), OnArc(i + 1)));

        Vector2 OnArc(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 2 / CornerSteps);
            return new(wall + inward * CornerRadius * (1 - cos), Bottom - CornerRadius * (1 - sin));
        }
    }

    private static Rect Middle() => Rect.Centre(0, 0);

    /// <param name="points">On the drawing board.</param>
    private static PolygonShape Shape(params Vector2[] points) =>
        new(Array.ConvertAll(points, static point => new Vector2(point.X - Canvas.BoardWidth / 2, Canvas.BoardHeight / 2 - point.Y)));
}
