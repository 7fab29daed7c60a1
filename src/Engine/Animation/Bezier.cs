/*
 * Works out numbers, points and velocities on cubic curves from the share of the way covered,
 * keeping no state.
 */
using System.Numerics;

namespace Engine;

/// <summary>Cubic curves between two ends with a handle each.</summary>
public static class Bezier
{
    public static float Value(float start, float handle1, float handle2, float end, float share)
    {
        float left = 1 - share;
        // The share isn't clamped; ends 0 and 1 with handles 0 and 1 give .375 + .125 = .5
        // halfway.
        return left * left * left * start + 3 * left * left * share * handle1 + 3 * left * share * share * handle2 + share * share * share * end;
    }

    public static Vector3 Point(Vector3 start, Vector3 handle1, Vector3 handle2, Vector3 end, float share)
    {
        float left = 1 - share;
        return left * left * left * start + 3 * left * left * share * handle1 + 3 * left * share * share * handle2 + share * share * share * end;
    }

    /// <summary>The direction of travel; its length is the speed.</summary>
    public static Vector3 Tangent(Vector3 start, Vector3 handle1, Vector3 handle2, Vector3 end, float share)
    {
        float left = 1 - share;
        // At share 0 only 3 * (handle1 - start) is left, so a handle lying on the start gives a
        // zero vector, without direction.
        return 3 * left * left * (handle1 - start) + 6 * left * share * (handle2 - handle1) + 3 * share * share * (end - handle2);
    }
}
