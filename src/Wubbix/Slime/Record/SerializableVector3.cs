/*
 * Keeps three floats and converts them implicitly to and from Vector3, Vector2 and SKColorF, so
 * that one stored shape serves for all of them.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A point, a scale or a colour without its opacity, as stored with slimes.</summary>
public struct SerializableVector3(float x, float y, float z)
{
    public float X = x;
    public float Y = y;
    public float Z = z;

    public static implicit operator Vector3(SerializableVector3 vector) => new(vector.X, vector.Y, vector.Z);
    public static implicit operator SerializableVector3(Vector3 vector) => new(vector.X, vector.Y, vector.Z);
    /// <summary>
    /// Z is lost here: (1, 2, 3) comes back from a trip through Vector2 as (1, 2, 0).
    /// </summary>
    public static implicit operator Vector2(SerializableVector3 vector) => new(vector.X, vector.Y);
    public static implicit operator SerializableVector3(Vector2 vector) => new(vector.X, vector.Y, 0);
    /// <summary>
    /// The colour comes out fully opaque, and the way back drops its alpha.
    /// </summary>
    public static implicit operator SKColorF(SerializableVector3 vector) => new(vector.X, vector.Y, vector.Z);
    public static implicit operator SerializableVector3(SKColorF colour) => new(colour.Red, colour.Green, colour.Blue);

    public override readonly string ToString() => $"[{X}, {Y}, {Z}]";
}
