using System.Numerics;
using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Angles in degrees, rectangles, and vectors of which only some components change.</summary>
public static partial class GameUtils
{
    public static Vector3 SetV3xyz(Vector3 v, float? x = null, float? y = null, float? z = null) => new(x ?? v.X, y ?? v.Y, z ?? v.Z);
    public static Vector2 SetV2xy(Vector2 v, float? x = null, float? y = null) => new(x ?? v.X, y ?? v.Y);

    public static void SetWorldPosVals(Node node, float? x = null, float? y = null, float? z = null) => node.Position = SetV3xyz(node.Position, x, y, z);
    public static void SetLocalPosVals(Node node, float? x = null, float? y = null, float? z = null) => node.LocalPosition = SetV3xyz(node.LocalPosition, x, y, z);

    /// <summary>The direction of (x, y), from up clockwise, 0 to 360.</summary>
    public static float Angle(float x, float y)
    {
        float degrees = MathF.Atan2(x, y) * 57.29578f;
        return x < 0 ? degrees + 360 : degrees;
    }

    public static float StandardizeAngle(float degrees) => Mod(degrees, 360);

    /// <summary>Wraps once at most, then clamps.</summary>
    public static float ClampAngle(float degrees, float min, float max)
    {
        if (degrees < -360) degrees += 360;
        else if (degrees > 360) degrees -= 360;
        return Math.Clamp(degrees, min, max);
    }

    /// <summary>The direction in radians; 0 for a vector too short, against the magnitude, to have a steady one.</summary>
    public static float SafeAtan2(float y, float x, float magnitude) =>
        50 * MathF.Abs(x) < magnitude && 50 * MathF.Abs(y) < magnitude ? 0 : MathF.Atan2(y, x);

    /// <summary>Whether the two pull opposite ways; a <paramref name="b"/> below the threshold doesn't count.</summary>
    public static bool IsDiffSign(float a, float b, float threshold) => MathF.Abs(b) >= threshold && (a > 0 && b < 0 || a < 0 && b > 0);

    public static SKRect MinMaxRect(Vector2 corner1, Vector2 corner2)
    {
        Vector2 min = Vector2.Min(corner1, corner2), max = Vector2.Max(corner1, corner2);
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    public static SKRect Union(SKRect a, SKRect b) =>
        new(MathF.Min(a.Left, b.Left), MathF.Min(a.Top, b.Top), MathF.Max(a.Right, b.Right), MathF.Max(a.Bottom, b.Bottom));

    /// <summary>Scales about the centre; without <paramref name="sy"/> both ways alike.</summary>
    public static SKRect ScaleRect(SKRect rect, float sx, float sy = float.NaN)
    {
        float halfWidth = rect.Width / 2 * sx, halfHeight = rect.Height / 2 * (float.IsNaN(sy) ? sx : sy);
        return new SKRect(rect.MidX - halfWidth, rect.MidY - halfHeight, rect.MidX + halfWidth, rect.MidY + halfHeight);
    }

    /// <summary>The rectangle that two corners of a node's own rectangle span in the world.</summary>
    public static SKRect TransformRect(Node node, SKRect rect)
    {
        Vector3 corner1 = node.ToWorld(new(rect.Left, rect.Top, 0)), corner2 = node.ToWorld(new(rect.Right, rect.Bottom, 0));
        return MinMaxRect(new(corner1.X, corner1.Y), new(corner2.X, corner2.Y));
    }

    public static Vector3 V3RadialClamp(Vector3 v, Vector3 centre, float radius)
    {
        float distance = Vector3.Distance(v, centre);
        return distance <= radius ? v : centre + (v - centre) * (radius / distance);
    }
}
