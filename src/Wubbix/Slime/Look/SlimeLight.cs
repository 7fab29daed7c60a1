/*
 * Turns its node so that the node's z axis points along a wanted direction, and reads the
 * direction back from that rotation.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A light over the slime. It shines along its node's z.</summary>
public sealed class SlimeLight : Component
{
    public LightKind Kind { get; init; } = LightKind.Directional;
    public float Intensity { get; set; } = 1;
    public SKColorF Color { get; set; } = SKColors.White;

    public Vector3 Direction => Vector3.Transform(Vector3.UnitZ, Node.LocalRotation);

    public void LookAlong(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        // Once normalised this is the shortest turn from z: (1, 0, 0) gives (0, 1, 0, 1), a
        // quarter turn about y.
        var half = new Quaternion(Vector3.Cross(Vector3.UnitZ, direction), 1 + direction.Z);
        Node.LocalRotation = Quaternion.Normalize(half);
    }
}
