/*
 * Answers with constants, zero for the numbers and false for IsNotch, so a caller must not divide
 * by a density without checking it.
 */
namespace Wubbix.Util;

/// <summary>Display metrics that only Android knows; zero everywhere else.</summary>
public static class AndroidUtils
{
    public static float Density => 0;
    public static int DensityDPI => 0;
    public static int HeightPixels => 0;
    public static int WidthPixels => 0;
    public static float ScaledDensity => 0;
    public static float XDPI => 0;
    public static float YDPI => 0;
    public static int RealWidth => 0;
    public static int RealHeight => 0;
    public static bool IsNotch => false;
}
