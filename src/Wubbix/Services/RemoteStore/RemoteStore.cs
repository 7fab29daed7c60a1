using System.Globalization;

namespace Wubbix.Services;

/// <summary>
/// Progress that a player keeps outside of the device, under the names of things. No such place is connected: nothing is
/// there, and nothing can be put there. Whoever connects one writes the levels as <see cref="LevelDetailsDictToStr"/> does.
/// </summary>
public static class RemoteStore
{
    public const int USER_LEVEL_UNDEFINED = -2;

    public static readonly Version CurrentVersion = new(1, 1);

    public static bool IsSupported => false;
    public static bool IsServiceAvailable => false;
    public static bool DataExists => false;
    public static int RemoteCardCount => 0;

    /// <returns>Whether there is anything to load.</returns>
    public static bool LoadRemoteData() => false;

    /// <returns>Whether they are kept now.</returns>
    public static bool UpdateLevels(IReadOnlyDictionary<string, int> levels) => false;

    // Without a place there is nothing to do.
    public static void Save() { }
    public static void Load() { }
    public static void SaveRemoteData() { }
    public static void ResetRemoteData() { }

    /// <summary>At which level the player has got each thing.</summary>
    public static Dictionary<string, int> GetElementLevelDictionary() => CreateData.Instance.Elements
        .Where(static element => !element.IsNone && element.IsLevelAssigned)
        .DistinctBy(static element => element.Name)
        .ToDictionary(static element => element.Name, static element => element.LevelAssigned);

    /// <summary>Such as "2:comet,moss 5:berry".</summary>
    public static string LevelDetailsDictToStr(IReadOnlyDictionary<string, int> levels) =>
        string.Join(' ', levels.GroupBy(static level => level.Value, static level => level.Key)
            .Select(static names => string.Create(CultureInfo.InvariantCulture, $"{names.Key}:{string.Join(',', names)}")));

    /// <exception cref="FormatException">A level is no number.</exception>
    public static Dictionary<string, int> LevelDetailsStrToDict(string text)
    {
        var levels = new Dictionary<string, int>();
        foreach (string group in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = group.Split(',', ':');
            int level = int.Parse(parts[0], CultureInfo.InvariantCulture);
            foreach (string name in parts.Skip(1)) levels[name] = level;
        }
        return levels;
    }
}
