/*
 * Measures closed outlines edge by edge for the tests in Shape. Distance compares each edge of one
 * with each edge of the other and stops at the first crossing. An outline lying wholly inside
 * another still gets the gap between their edges, so Shape.Touches also asks whether a corner is
 * inside.
 */
using System.Numerics;

namespace Engine;

/// <summary>Closed outlines in the plane; one point alone is an outline too.</summary>
internal static class Outline
{
    public static bool Contains(ReadOnlySpan<Vector2> corners, Vector2 point)
    {
        bool isInside = false;
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            var (a, b) = (corners[i], corners[before]);
            // An edge counts only if its ends lie on different sides of the point's height, which
            // also keeps b.Y - a.Y from being 0. Each such edge to the right flips the answer, so
            // an odd number means inside.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>The least distance between two outlines, 0 where they cross.</summary>
    public static float Distance(ReadOnlySpan<Vector2> some, ReadOnlySpan<Vector2> others)
    {
        float least = float.MaxValue;
        for (int i = 0; i < some.Length; i++)
        {
            var (a, b) = (some[i], some[(i + 1) % some.Length]);
            for (int j = 0; j < others.Length; j++)
            {
                var (c, d) = (others[j], others[(j + 1) % others.Length]);
                if (Cross(a, b, c, d)) return 0;
                least = MathF.Min(least, MathF.Min(MathF.Min(Distance(a, c, d), Distance(b, c, d)), MathF.Min(Distance(c, a, b), Distance(d, a, b))));
            }
        }
        return least;
    }

    private static float Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        // The clamp keeps the nearest place on the edge itself. A one-point outline gives an edge
        // of length 0; share 0 then avoids dividing by it.
        float length = way.LengthSquared(), share = length > 0 ? Math.Clamp(Vector2.Dot(point - from, way) / length, 0, 1) : 0;
        return Vector2.Distance(point, from + way * share);
    }

    /// <summary>
    /// Edges that only touch or lie in one line give a product of 0 and don't cross here; the end
    /// distances in Distance find their 0.
    /// </summary>
    private static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

    private static float Side(Vector2 from, Vector2 to, Vector2 point) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
