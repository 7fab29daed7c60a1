using System.Numerics;

namespace Wubbix.Progress;

/// <summary>A bend of the road, as it lies on a sheet that isn't mirrored.</summary>
public readonly record struct MilestonePathKnot(Vector3 Position, Vector3 TangentIn = default, Vector3 TangentOut = default)
{
    /// <param name="side">-1 for the mirrored sheet.</param>
    public SplineKnot OnSide(float side)
    {
        var mirror = new Vector3(side, 1, 1);
        return new(Position * mirror, TangentIn * mirror, TangentOut * mirror);
    }
}
