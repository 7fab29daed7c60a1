/*
 * Returns the first three components of GetVector3ColorHSV as an array, without the fourth.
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
}
