using System.Globalization;

namespace Wubbix.Services;

/// <summary>
/// Keys that a backup holds as one text, with a number each where it needs one: "inventory.food.pear|3,inventory.food.plum|1".
/// Keys of things that only other versions of the game know are handed on.
/// </summary>
/// <param name="start">Of each key.</param>
internal sealed class SavedList(string name, string start)
{
    private readonly Dictionary<string, int?> entries = [];

    public string Name => name;

    public void Set(string key, bool isThere, int? number = null)
    {
        if (isThere) entries[key] = number;
        else entries.Remove(key);
    }

    /// <summary>Takes over what the backup has, and leaves out what makes no sense. Of several entries for a key, the last is the newest.</summary>
    public IReadOnlyDictionary<string, int?> Read(string text, bool hasNumbers)
    {
        entries.Clear();
        foreach (string entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] parts = entry.Split('|');
            if (parts.Length != (hasNumbers ? 2 : 1) || !parts[0].StartsWith(start, StringComparison.Ordinal)) continue;
            if (!hasNumbers) entries[parts[0]] = null;
            else if (int.TryParse(parts[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number)) entries[parts[0]] = number;
        }
        return entries;
    }

    public override string ToString() =>
        string.Join(',', entries.Select(static entry => entry.Value is { } number ? string.Create(CultureInfo.InvariantCulture, $"{entry.Key}|{number}") : entry.Key));
}
