/*
 * Converts colours to HSV and HSL, both starting from GetVector3ColorHSV.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static float[] GetColorHSV(SKColorF colour)
    {
        Vector4 hsv = GetVector3ColorHSV(colour);
        return [hsv.X, hsv.Y, hsv.Z];
    }

    public static void RGBToHSL(SKColorF colour, out float h, out float s, out float l)
    {
        Vector4 hsv = GetVector3ColorHSV(colour);
        (h, s, float value) = (hsv.X, hsv.Y, hsv.Z);
        // With s = 0.5 and value = 1, l is 0.75 and s becomes 0.5 / 0.5 = 1.
        l = (2 - s) * value * 0.5f;
        // Black and white leave early, as the divisors below would be zero.
        if (l <= 0) return;
        if (l >= 1) s = 0;
        else if (l < 0.5f) s = value * s / (2 * l);
        else s = value * s / (2 - 2 * l);
    }
}
