/*
 * Plays the part of a configuration server with files. Construction loads the values of the last
 * run; FetchAsync reads a new set into memory, and ActivateAsync then makes it the one in force
 * and saves it for the next start. A fetched set therefore stays unseen until it is activated, and
 * the order must be fetch, then activate.
 */
using System.Globalization;
using System.Text.Json;

namespace Wubbix.Services;

/// <summary>
/// Remote values from this machine: those that ship with the game, over which a file of the same name in the data folder wins.
/// </summary>
public sealed class LocalRemoteConfig(AssetFolder assets, string dataFolder, Clock clock) : IRemoteConfigClient
{
    /// <summary>
    /// Shipped lies among the assets, the other two in the data folder. Own overrides Shipped;
    /// Active holds the set activated last.
    /// </summary>
    private const string Shipped = "data/remote-config.json", Own = "remote-config.json", Active = "remote-config.active.json";

    /// <summary>
    /// Null until a first fetch succeeds. After activation it is the same object as Values, which
    /// ActivateAsync checks by reference.
    /// </summary>
    private Dictionary<string, string>? fetched;
    private double fetchedAt;

    public Trouble Trouble { get; set; }
    public IReadOnlyDictionary<string, string> Values { get; private set; } = ReadLast(assets, dataFolder, clock);
    public FetchStatus LastFetch { get; private set; } = FetchStatus.Pending;

    public async Task<DependencyStatus> CheckDependenciesAsync()
    {
        await Trouble.Suffer("The remote values");
        return DependencyStatus.Available;
    }

    public async Task FetchAsync(TimeSpan cacheExpiration)
    {
        // Error stands during the whole attempt, so an exception at any later step leaves it in
        // place.
        LastFetch = FetchStatus.Error;
        await Trouble.Suffer("The remote values");
        // Fetched at 100 s with an expiration of 3600 s, the set is reused at 3699 s and read
        // again from 3700 s on.
        if (fetched is null || clock.Uptime - fetchedAt >= cacheExpiration.TotalSeconds)
        {
            // Reads and parses away from the calling thread.
            fetched = await Task.Run(() => Read(assets, dataFolder, clock));
            fetchedAt = clock.Uptime;
        }
        LastFetch = FetchStatus.Success;
    }

    public async Task ActivateAsync()
    {
        // Without a fetch, or with the fetched set already in force, nothing is changed or
        // written.
        if (fetched is null || ReferenceEquals(Values, fetched)) return;
        // In force before it is saved: a failed write costs only the next start, not this run.
        Values = fetched;
        await Task.Run(() => Keep(fetched));
    }

    /// <summary>The values of the last run. A new player has had none, and begins with those that the first fetch will bring.</summary>
    private static Dictionary<string, string> ReadLast(AssetFolder assets, string dataFolder, Clock clock)
    {
        string active = Path.Combine(dataFolder, Active);
        return File.Exists(active) ? ReadOwn(active) : Read(assets, dataFolder, clock);
    }

    private static Dictionary<string, string> Read(AssetFolder assets, string dataFolder, Clock clock)
    {
        var values = Texts(DataFile.Read<Dictionary<string, JsonElement>>(Shipped, assets: assets));
        // Wins key by key; a key that only the shipped file has keeps its value.
        foreach (var (key, value) in ReadOwn(Path.Combine(dataFolder, Own))) values[key] = value;
        AnnounceSeason(values, clock.Now);
        return values;
    }

    /// <summary>The season that runs or comes next, as a server would announce it.</summary>
    private static void AnnounceSeason(Dictionary<string, string> values, DateTime now)
    {
        // Month and day in four digits sort as text just as they do as dates: "0105" comes before
        // "1224".
        string today = now.ToString("MMdd", CultureInfo.InvariantCulture);
        List<(string To, string From, string Look)> ahead = [];
        foreach (string season in values.GetValueOrDefault("Seasons", "").Split(',', StringSplitOptions.TrimEntries))
        {
            // An entry that isn't three parts divided by single spaces is skipped, as is the empty
            // one that a missing "Seasons" yields.
            if (season.Split(' ') is not [var look, var from, var to]) continue;
            // A season that ended before today moves to next year, and one that runs over New Year
            // starts a year before its end. In 2024, "1220 0105" seen on 0310 gives 20241220 to
            // 20250105; seen on 0102 it gives 20231220 to 20240105. The last day still belongs to
            // the season.
            int lastYear = now.Year + (string.CompareOrdinal(to, today) < 0 ? 1 : 0);
            int firstYear = lastYear - (string.CompareOrdinal(from, to) > 0 ? 1 : 0);
            ahead.Add((lastYear + to, firstYear + from, look));
        }
        if (ahead.Count == 0) return;
        // Tuples compare by their first item, so the season that ends soonest wins; on equal ends
        // the earlier start decides.
        var next = ahead.Min();
        // TryAdd leaves a season alone that the files set by hand, each of the three keys for
        // itself.
        values.TryAdd("SeasonRewardType", next.Look);
        values.TryAdd("SeasonRewardFrom", next.From);
        values.TryAdd("SeasonRewardTo", next.To);
    }

    private void Keep(Dictionary<string, string> values)
    {
        try
        {
            SafeFile.Write(Path.Combine(dataFolder, Active), JsonSerializer.SerializeToUtf8Bytes(values));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "The remote values hold for now, but the next start begins without them.");
        }
    }

    /// <summary>
    /// A missing file gives an empty set silently, an unreadable or malformed one gives it with a
    /// log entry.
    /// </summary>
    private static Dictionary<string, string> ReadOwn(string path)
    {
        try
        {
            return File.Exists(path) ? Texts(DataFile.Parse<Dictionary<string, JsonElement>>(File.ReadAllText(path))) : [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(e, $"{path} is left out. It must be one JSON object of keys and values.");
            return [];
        }
    }

    /// <summary>
    /// Strings lose their quotes; other values keep their JSON text, so true becomes "true" and
    /// [1,2] becomes "[1,2]".
    /// </summary>
    private static Dictionary<string, string> Texts(Dictionary<string, JsonElement> values) =>
        values.ToDictionary(static entry => entry.Key, static entry => entry.Value.ValueKind == JsonValueKind.String ? entry.Value.GetString()! : entry.Value.GetRawText());
}
