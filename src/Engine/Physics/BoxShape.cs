using System.Numerics;

namespace Engine;

/// <summary>A rectangle that turns with its node. Without a size it is the node's own rectangle.</summary>
public sealed class BoxShape : Shape
{
    private readonly Vector2[] corners = new Vector2[4];
    private readonly Vector2? size;

    public BoxShape() { }
    public BoxShape(float width, float height) => size = new(width, height);

    public Vector2 Offset { get; init; }

    internal override Vector2[] Corners
    {
        get
        {
            var min = Offset + (size is { } own ? -own / 2 : Node.Rect!.Min);
            var max = Offset + (size is { } given ? given / 2 : Node.Rect!.Max);
            corners[0] = ToWorld(min);
            corners[1] = ToWorld(new(max.X, min.Y));
            corners[2] = ToWorld(max);
            corners[3] = ToWorld(new(min.X, max.Y));
            return corners;
        }
    }
}
