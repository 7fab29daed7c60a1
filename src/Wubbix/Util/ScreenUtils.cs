/*
 * Answers questions about the current stage's screen, reading it afresh on each call. Only the
 * density is checked, and replaced by a guess when out of range.
 */
using System.Numerics;

namespace Wubbix.Util;

public static class ScreenUtils
{
    private const float TabletAspectRatio = 0.66f;
    private const float LowestDpi = 25, HighestDpi = 1000;

    public static int ScreenWidth => Stage.Current.Screen.Width;
    public static int ScreenHeight => Stage.Current.Screen.Height;

    public static Vector2 GetScreenSize() => Stage.Current.Screen.Size;
    public static float GetAspectRatio() => (float)ScreenWidth / ScreenHeight;
    /// <summary>
    /// Width over height: an upright 3:4 screen gives 0.75 and counts, a 9:16 one gives 0.56 and
    /// doesn't.
    /// </summary>
    public static bool IsDeviceTabletAspectRatio() => GetAspectRatio() > TabletAspectRatio;

    /// <summary>Pixels an inch; guessed from the width when the device says nonsense.</summary>
    public static float GetScreenDPI()
    {
        float reported = Stage.Current.Screen.Dpi;
        if (IsSensible(reported)) return reported;
        // A width of 720 gives about 312; from about 1060 pixels on, the cap of 460 holds.
        float guessed = MathF.Min(ScreenWidth / 2.65f * 1.15f, 460);
        Log.Warning($"Invalid screen DPI {reported}, returning {guessed} instead");
        return guessed;
    }

    /// <summary>
    /// Both bounds count as sensible; zero and NaN fail.
    /// </summary>
    internal static bool IsSensible(float dpi) => dpi is >= LowestDpi and <= HighestDpi;
}
