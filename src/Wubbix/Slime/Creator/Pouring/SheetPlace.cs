using System.Numerics;

namespace Wubbix.Slime;

/// <summary>A place on the slime that moves with it.</summary>
/// <param name="V">The nearest vertex.</param>
/// <param name="Beside">From there.</param>
internal readonly record struct SheetPlace(int V, Vector2 Beside)
{
    /// <param name="positions">of all vertices</param>
    public static SheetPlace At(Vector2 point, Vector3[] positions)
    {
        int nearest = 0;
        float least = float.MaxValue;
        for (int v = 0; v < positions.Length; v++)
        {
            float distance = Vector2.DistanceSquared(point, Flat(positions[v]));
            if (distance >= least) continue;
            (nearest, least) = (v, distance);
        }
        return new(nearest, point - Flat(positions[nearest]));
    }

    public Vector2 Now(Vector3[] positions) => Flat(positions[V]) + Beside;

    private static Vector2 Flat(Vector3 position) => new(position.X, position.Y);
}
