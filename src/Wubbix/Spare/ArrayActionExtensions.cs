/*
 * Offers CollectionUtils.ForEach as an extension method on sequences.
 */
namespace Wubbix.Util;

public static class ArrayActionExtensions
{
    public static void ForEach<T>(this IEnumerable<T> entry, Action<T> action) => CollectionUtils.ForEach(entry, action);
}
