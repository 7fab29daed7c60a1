/*
 * Reports zero acceleration, Platform's default when no other accelerometer is given.
 */
using System.Numerics;

namespace Engine;

public sealed class NoAccelerometer : IAccelerometer
{
    public Vector3 Acceleration => Vector3.Zero;
}
