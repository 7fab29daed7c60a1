namespace Wubbix.Util;

/// <summary>Keeps the few things that were asked for last, because they take long to make and much room.</summary>
internal sealed class Recent<TKey, TThing>(int most) where TKey : notnull
{
    // The last one at the end.
    private readonly List<(TKey Key, TThing Thing)> kept = [];

    public TThing Get(TKey key, Func<TThing> make)
    {
        int at = kept.FindIndex(one => one.Key.Equals(key));
        var found = at < 0 ? (key, make()) : kept[at];
        if (at >= 0) kept.RemoveAt(at);
        else if (kept.Count == most) kept.RemoveAt(0);
        kept.Add(found);
        return found.Item2;
    }
}
