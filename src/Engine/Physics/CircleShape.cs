using System.Numerics;

namespace Engine;

/// <param name="radius">In the node's units; none takes half the width of its rectangle.</param>
public sealed class CircleShape(float? radius = null) : Shape
{
    private readonly Vector2[] centre = new Vector2[1];

    public float? Radius { get; set; } = radius;
    public Vector2 Offset { get; init; }

    internal override Vector2[] Corners
    {
        get
        {
            centre[0] = ToWorld(Offset);
            return centre;
        }
    }

    public override float WorldRadius => (Radius ?? Node.Rect!.Width / 2) * Node.WorldScale.X;
}
