/*
 * Adds an entry unless an equal one is there, and returns the same list for chaining.
 */
namespace Wubbix.Util;

public static class ListExtensions
{
    public static List<T> AddIfMissing<T>(this List<T> list, T entry)
    {
        if (!list.Contains(entry)) list.Add(entry);
        return list;
    }
}
