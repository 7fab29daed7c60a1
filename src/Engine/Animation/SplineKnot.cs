using System.Numerics;

namespace Engine;

/// <param name="TangentIn">From the knot to the handle that the road arrives by.</param>
/// <param name="TangentOut">From the knot to the handle that the road leaves by.</param>
public readonly record struct SplineKnot(Vector3 Position, Vector3 TangentIn = default, Vector3 TangentOut = default);
