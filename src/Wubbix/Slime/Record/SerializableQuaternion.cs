/*
 * Stores the four components of a turn in plain fields and converts implicitly to and from
 * Quaternion, component by component, without normalising either way.
 */
using System.Numerics;

namespace Wubbix.Slime;

/// <summary>A turn as stored with slimes.</summary>
public struct SerializableQuaternion(float x, float y, float z, float w)
{
    public float X = x;
    public float Y = y;
    public float Z = z;
    public float W = w;

    public static implicit operator Quaternion(SerializableQuaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);
    public static implicit operator SerializableQuaternion(Quaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);
}
