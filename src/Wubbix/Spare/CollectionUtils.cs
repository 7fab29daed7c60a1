/*
 * Runs an action on each entry in order; an exception stops the loop.
 */
namespace Wubbix.Util;

public static class CollectionUtils
{
    public static void ForEach<T>(IEnumerable<T> entries, Action<T> action)
    {
        foreach (T entry in entries) action(entry);
    }
}
