/*
 * Gets hue, saturation and value from Skia, scales its degrees and percents down to 0 to 1, and
 * derives lightness from them.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Hue, saturation, value and lightness, all 0 to 1.</summary>
public static partial class GameUtils
{
    public static float GetColorHue(SKColorF colour) => GetVector3ColorHSV(colour).X;

    public static Vector4 GetVector3ColorHSV(SKColorF colour)
    {
        colour.ToHsv(out float degrees, out float saturation, out float value);
        return new Vector4(degrees / 360, saturation / 100, value / 100, 0);
    }

    public static void RGBToHSL(SKColorF colour, out float h, out float s, out float l)
    {
        Vector4 hsv = GetVector3ColorHSV(colour);
        (h, s, float value) = (hsv.X, hsv.Y, hsv.Z);
        l = (2 - s) * value * 0.5f;
        // Black leaves here, as 2 * l would divide by zero below; white is caught next for the
        // same reason.
        if (l <= 0) return;
        // Saturation 1 and value 0.5 give l = 0.25, and s = 0.5 / 0.5 = 1.
        if (l >= 1) s = 0;
        else if (l < 0.5f) s = value * s / (2 * l);
        else s = value * s / (2 - 2 * l);
    }
}
