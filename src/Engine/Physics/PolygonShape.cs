using System.Numerics;

namespace Engine;

/// <summary>Any closed outline; with a <see cref="Body"/> it must bulge outwards everywhere and have 8 points at most.</summary>
public sealed class PolygonShape(params Vector2[] points) : Shape
{
    private readonly Vector2[] corners = new Vector2[points.Length];

    internal override Vector2[] Corners
    {
        get
        {
            for (int i = 0; i < points.Length; i++) corners[i] = ToWorld(points[i]);
            return corners;
        }
    }
}
