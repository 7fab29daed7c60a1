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
}
