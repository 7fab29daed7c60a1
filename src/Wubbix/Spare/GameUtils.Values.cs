/*
 * Small helpers that compare values, replace them or log on a condition.
 */
namespace Wubbix.Util;

public static partial class GameUtils
{
    public static bool True() => true;

    public static bool InArray<T>(T t, params T[] items) => Array.IndexOf(items, t) >= 0;

    /// <summary>
    /// Uses default equality, so a null cond replaces a null value.
    /// </summary>
    public static void DefIf<T>(ref T value, T cond, T def)
    {
        if (EqualityComparer<T>.Default.Equals(value, cond)) value = def;
    }

    public static void LogIf(bool condition, string message)
    {
        if (condition) LogBlue(message);
    }

    public static void LogBlue(string message) => Log.Message(message);
}
