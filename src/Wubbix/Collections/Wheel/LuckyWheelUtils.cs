/*
 * Picks a random element among those that pass a filter; a null list gives null.
 */
namespace Wubbix.Collections;

public static class LuckyWheelUtils
{
    /// <summary>None when no element passes.</summary>
    public static T? GetRandomCreateElement<T>(IReadOnlyList<T>? list, Func<T, bool> filter) where T : CreateElement =>
        list is null ? null : GameUtils.RandomItem([.. list.Where(filter)]);
}
