using System.Numerics;

namespace Wubbix.Look;

/// <summary>The few curves that the face is made of.</summary>
public static class FaceMath
{
    public static float Mix(float from, float to, float share) => from + (to - from) * share;

    /// <summary>0 below the low value, 1 above the high one, soft in between.</summary>
    public static float Smooth(float low, float high, float value)
    {
        float share = Math.Clamp((value - low) / (high - low), 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// <summary>The larger one, without a corner where they cross.</summary>
    public static float SoftMax(float a, float b)
    {
        const float Reach = 7;
        float share = Math.Clamp(.5f + (a - b) / (2 * Reach), 0, 1);
        return Mix(b, a, share) + Reach * share * (1 - share);
    }

    public static float Square(float value) => value * value;

    /// <summary>Points of a curve, both ends included.</summary>
    public static void Curve(Span<Vector2> points, Vector2 start, Vector2 handle1, Vector2 handle2, Vector2 end)
    {
        for (int i = 0; i < points.Length; i++)
        {
            float t = i / (points.Length - 1f), u = 1 - t;
            points[i] = u * u * u * start + 3 * u * u * t * handle1 + 3 * u * t * t * handle2 + t * t * t * end;
        }
    }

    /// <summary>A band along a line, as thick above (X) and below (Y) each point as told.</summary>
    public static void Ribbon(PuppetOutline outline, ReadOnlySpan<Vector2> line, ReadOnlySpan<Vector2> thickness)
    {
        Span<Vector2> edge = stackalloc Vector2[2 * line.Length];
        for (int i = 0; i < line.Length; i++)
        {
            var along = line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)];
            float length = along.Length();
            if (length == 0) length = 1;
            var up = new Vector2(along.Y, -along.X) / length;
            edge[i] = line[i] + up * thickness[i].X;
            edge[^(i + 1)] = line[i] - up * thickness[i].Y;
        }
        outline.Loop(edge);
    }
}
