namespace Engine;

/// <summary>
/// The player's state by key. Reads and writes stay in memory; what has changed comes to disk by itself within a second,
/// and at once with <see cref="Flush"/>.
/// A key read as another kind than it was written gives the fallback. For the main thread only.
/// </summary>
public sealed class Preferences : IDisposable
{
    /// <summary>Seconds.</summary>
    private const double BetweenFlushes = .5, BetweenAttempts = 3;

    private readonly PreferencesFile? file;
    private readonly Dictionary<string, PreferenceValue> values;
    private readonly HashSet<string> changed = [];
    private double nextFlush;

    /// <summary>Without a file: forgotten at the end.</summary>
    public Preferences() => values = [];

    public Preferences(string path)
    {
        file = new PreferencesFile(path);
        values = file.Load();
    }

    /// <summary>Why nothing can be saved for now. It is tried again until it works.</summary>
    public SavingTrouble Trouble => file?.Trouble ?? SavingTrouble.None;

    public int GetInt(string key, int fallback = 0) =>
        values.TryGetValue(key, out var value) && value.Kind == PreferenceKind.Int ? value.Bits : fallback;

    public float GetFloat(string key, float fallback = 0) =>
        values.TryGetValue(key, out var value) && value.Kind == PreferenceKind.Float
            ? BitConverter.Int32BitsToSingle(value.Bits)
            : fallback;

    public string GetText(string key, string fallback = "") =>
        values.TryGetValue(key, out var value) && value.Kind == PreferenceKind.Text ? value.Text! : fallback;

    public void SetInt(string key, int value) => Set(key, PreferenceValue.Of(value));

    public void SetFloat(string key, float value) => Set(key, PreferenceValue.Of(value));

    public void SetText(string key, string value) => Set(key, PreferenceValue.Of(value));

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key)
    {
        if (values.Remove(key))
            changed.Add(key);
    }

    public void DeleteAll()
    {
        changed.UnionWith(values.Keys);
        values.Clear();
    }

    /// <summary>When this returns true, the state so far outlives a killed game. After a failure the next flush tries again.</summary>
    public bool Flush()
    {
        if (changed.Count == 0 && Trouble == SavingTrouble.None)
            return true;
        if (file != null && !file.Write(changed, values))
            return false;
        changed.Clear();
        return true;
    }

    /// <param name="realTime">Seconds since the start.</param>
    internal void FlushNowAndThen(double realTime)
    {
        if (realTime < nextFlush || changed.Count == 0 && Trouble == SavingTrouble.None)
            return;
        nextFlush = realTime + (Flush() ? BetweenFlushes : BetweenAttempts);
    }

    public void Dispose()
    {
        Flush();
        file?.Dispose();
    }

    private void Set(string key, PreferenceValue value)
    {
        if (values.TryGetValue(key, out var old) && old == value)
            return;
        values[key] = value;
        changed.Add(key);
    }
}
