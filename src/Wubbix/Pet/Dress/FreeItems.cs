/*
 * Decides from a remote text which things are free. The constructor reads a JSON list of texts,
 * parses each as an event of its own and keeps those that are running; Includes then asks the
 * first kept one that still runs. Input that can't be read costs a warning and only the part it
 * spoils: one item, one event or the whole list.
 */
using System.Globalization;
using System.Text.Json;

namespace Wubbix.Pet;

/// <summary>The free-items events of remote configuration, read once a run. Each is a text such as <c>{from:'20260501',to:'20260504',items:['color/MintGreen']}</c>.</summary>
internal sealed class FreeItems
{
    private const string DayFormat = "yyyyMMdd";

    private readonly List<FreeItemsEvent> events = [];

    public FreeItems()
    {
        string json = FirebaseHelper.GetString("FreeItems", "");
        if (json.Length == 0) return;
        // Includes tests the time again, so an event that ends during the run stops counting.
        foreach (string text in ReadTexts(json))
            if (ReadEvent(text) is { } read && read.IsRunning(Now)) events.Add(read);
    }

    private static DateTime Now => Stage.Current.Clock.Now;

    /// <summary>Only the first event that runs now counts.</summary>
    public bool Includes(CreateElement element) => events.Find(static e => e.IsRunning(Now))?.Items.Contains(element) ?? false;

    private static IEnumerable<string> ReadTexts(string json)
    {
        // A JSON null in place of the list gives no texts, and null entries are dropped.
        try { return (JsonSerializer.Deserialize<List<string?>>(json) ?? []).OfType<string>(); }
        catch (JsonException e)
        {
            Log.Warning("WARNING: Failed to Deserialize Object. " + e.Message);
            return [];
        }
    }

    private static FreeItemsEvent? ReadEvent(string text)
    {
        Dictionary<string, JsonElement> fields;
        string[] keys;
        try
        {
            // Tightened turns from:'20260501' into "from":"20260501". Keys that already have
            // double quotes stay as they are, because a quote then stands between name and colon.
            fields = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(Tightened(text)) ?? [];
            keys = fields["items"].Deserialize<string[]>() ?? [];
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException)
        {
            Log.Warning("WARNING: Failed to parse Free Items json. " + e.Message);
            return null;
        }
        var items = ReadItems(keys);
        // A day that is missing, isn't a string or has another format ends in null here, and the
        // constructor leaves the event out.
        try { return new() { From = ReadDay(fields["from"]), To = ReadDay(fields["to"]), Items = items }; }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Warning("WARNING: Failed to parse DateTime. " + e.Message);
            return null;
        }
    }

    private static List<CreateElement?> ReadItems(string[] keys)
    {
        var items = new List<CreateElement?>();
        foreach (string key in keys)
        {
            // Caught key by key, so a name that fails doesn't cost the event its other items.
            try { items.Add(CreateData.Instance.GetElement(key)); }
            catch (Exception e) { Log.Warning("WARNING: Failed to get CreateElement. " + e.Message); }
        }
        return items;
    }

    private static DateTime ReadDay(JsonElement day) => DateTime.ParseExact(day.GetString() ?? "", DayFormat, CultureInfo.InvariantCulture);

    /// <summary>People who write events leave out the quotes of the keys and use single ones.</summary>
    private static string Tightened(string text) =>
        text.Replace("from:", "\"from\":").Replace("to:", "\"to\":").Replace("items:", "\"items\":").Replace('\'', '"');
}
