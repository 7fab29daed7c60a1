namespace Engine;

/// <summary>One number of one node over the time of a clip.</summary>
/// <param name="node">Name of a node below the animator's; empty for its own.</param>
/// <param name="number">"Component.Property" for <see cref="Channel.Number"/>.</param>
public sealed class Track(string node, Channel channel, string? number = null)
{
    private readonly List<ClipKey> keys = [];

    public string Node => node;
    public Channel Channel => channel;
    public string? Number => number;
    public IReadOnlyList<ClipKey> Keys => keys;

    public void Add(ClipKey key)
    {
        if (keys.Count > 0 && key.At < keys[^1].At) throw new ArgumentException($"Keys of {channel} must be told in the order of time; {key.At} comes after {keys[^1].At}.");
        keys.Add(key);
    }

    /// <summary>The value at a time of a clip that met the value <paramref name="before"/>: the first key is reached from there.</summary>
    public float At(float time, float before)
    {
        float since = 0;
        foreach (var key in keys)
        {
            if (time < key.At)
            {
                float begin = MathF.Max(since, key.At - key.Within);
                return time <= begin ? before : before + (key.Value - before) * key.Ease.At((time - begin) / (key.At - begin));
            }
            (before, since) = (key.Value, key.At);
        }
        return before;
    }
}
