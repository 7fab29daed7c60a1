/*
 * Small list helpers that accept an empty list.
 */
namespace Wubbix.Util;

public static partial class GameUtils
{
    /// <summary>
    /// An even count gives the upper middle: four entries give index 2.
    /// </summary>
    public static T? GetMid<T>(IReadOnlyList<T>? list) => list is { Count: > 0 } ? list[list.Count / 2] : default;

    public static void RemoveLast<T>(List<T> list)
    {
        if (list.Count > 0) list.RemoveAt(list.Count - 1);
    }
}
