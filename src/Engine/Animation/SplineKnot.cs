using System.Numerics;

namespace Engine;

/// <param name="TangentIn">From the knot to the handle that the road arrives by.</param>
/// <param name="TangentOut">From the knot to the handle that the road leaves by.</param>
public readonly record struct SplineKnot(Vector3 Position, Vector3 TangentIn = default, Vector3 TangentOut = default)
{
    /// <summary>A knot in a flat picture with one direction through it.</summary>
    public static SplineKnot Smooth(float x, float y, float tangentX, float tangentY) =>
        new(new(x, y, 0), new(-tangentX, -tangentY, 0), new(tangentX, tangentY, 0));
}
