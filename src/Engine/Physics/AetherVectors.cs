using System.Numerics;

namespace Engine;

/// <summary>The physics library has vectors of its own.</summary>
internal static class AetherVectors
{
    public static nkast.Aether.Physics2D.Common.Vector2 ToAether(this Vector2 vector) => new(vector.X, vector.Y);
    public static Vector2 ToNumerics(this nkast.Aether.Physics2D.Common.Vector2 vector) => new(vector.X, vector.Y);
}
