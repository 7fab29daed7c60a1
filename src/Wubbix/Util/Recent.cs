namespace Wubbix.Util;

/// <summary>Keeps the few things that were asked for last, because they take long to make and much room. For any thread.</summary>
internal sealed class Recent<TKey, TThing>(int most) where TKey : notnull
{
    // The last one at the end.
    private readonly List<(TKey Key, Lazy<TThing> Thing)> kept = [];
    private readonly Lock gate = new();

    public TThing Get(TKey key, Func<TThing> make)
    {
        Lazy<TThing> thing;
        lock (gate)
        {
            int at = kept.FindIndex(one => one.Key.Equals(key));
            thing = at < 0 ? new(make) : kept[at].Thing;
            if (at >= 0) kept.RemoveAt(at);
            else if (kept.Count == most) kept.RemoveAt(0);
            kept.Add((key, thing));
        }
        return thing.Value;
    }
}
