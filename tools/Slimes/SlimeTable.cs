using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Wubbix.Slime;

namespace Slimes;

/// <summary>
/// Every built-in slime by name. The words are the fields of the slime record; each slime tells only how it differs from
/// the one that it is "like", or from the plain one.
/// </summary>
sealed class SlimeTable
{
    private const string Like = "like", Decorations = "decoData", Materials = "childMaterials";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter(), new ColourConverter(), new VectorConverter() },
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, // a misspelt word is an error
    };

    private readonly JsonObject plain;
    private readonly JsonObject rows;

    private SlimeTable(JsonObject table)
    {
        plain = table["plain"]!.AsObject();
        rows = table["slimes"]!.AsObject();
        foreach (var (name, _) in rows)
        {
            Slimes[name] = Whole(name).Deserialize<SlimeData>(Format)!;
            Slimes[name].Version = SlimeStorage.CurrentVersion;
        }
        List = ListOf(table["shelves"]!.AsObject());
    }

    public Dictionary<string, SlimeData> Slimes { get; } = [];

    /// <summary>The shelves of the gallery, then all that have no place there.</summary>
    public string List { get; }

    public static SlimeTable Read(string path) => new(DataFile.Parse<JsonObject>(File.ReadAllText(path)));

    private JsonObject Whole(string name)
    {
        var row = rows[name]!.DeepClone().AsObject();
        var whole = row.Remove(Like, out var parent) ? Whole((string)parent!) : plain.DeepClone().AsObject();
        Lay(row, over: whole);
        var decorations = whole[Decorations]!.AsArray();
        for (int i = 0; i < decorations.Count; i++) decorations[i] = WholeDecoration(name, decorations[i]!.DeepClone().AsObject());
        return whole;
    }

    /// <summary>A slime may wear the decoration of another row.</summary>
    private JsonObject WholeDecoration(string name, JsonObject row)
    {
        if (row.Remove(Like, out var parent))
        {
            var whole = Whole((string)parent!)[Decorations]![0]!.DeepClone().AsObject();
            Lay(row, over: whole);
            return whole;
        }
        if (row[Materials] is not null) return row;
        row["decoName"] = name;
        row[Materials] = new JsonArray([.. MaterialsOf(CreateData.Instance.AllDecos[name])]);
        return row;
    }

    /// <summary>Three, so that any set of colours fits; pictures that have their own colours stay as they are.</summary>
    private static IEnumerable<JsonNode> MaterialsOf(CreateElementDeco deco)
    {
        int count = deco.ChildSingleColor ? deco.Pieces.Count : 3;
        for (int i = 0; i < count; i++)
            yield return new JsonObject
            {
                ["name"] = "Paper",
                ["mainTx"] = Path.GetFileName(deco.Pieces[i % deco.Pieces.Count]),
                ["color"] = deco.PieceColors.Count > 0 ? deco.PieceColors[i % deco.PieceColors.Count].ToString() : "#FFFFFF",
                ["txScale"] = new JsonArray(1, 1),
            };
    }

    private static void Lay(JsonObject row, JsonObject over)
    {
        foreach (var (word, value) in row)
            if (value is JsonObject part && over[word] is JsonObject whole) Lay(part, whole);
            else over[word] = value?.DeepClone();
    }

    private string ListOf(JsonObject shelves)
    {
        var lines = new List<string>();
        var shown = new HashSet<string>();
        foreach (var (title, names) in shelves)
        {
            lines.Add("!" + title);
            foreach (var entry in names!.AsArray())
            {
                string name = (string)entry!;
                if (!Slimes.TryGetValue(name, out var slime) || !shown.Add(name)) throw new InvalidDataException($"{name} isn't there, or twice.");
                lines.Add($"{name};0;{slime.CanisterID}");
            }
        }
        lines.AddRange(Slimes.Keys.Where(name => !shown.Contains(name)));
        return string.Join('\n', lines) + '\n';
    }
}
