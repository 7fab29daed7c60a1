using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The particle recipes of the assets.</summary>
public sealed class ParticleBook
{
    internal static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, Converters = { new ColourConverter() },
    };

    private readonly Dictionary<string, ParticleRecipe> recipes = [];
    private readonly Dictionary<string, ParticleRecipe[]> effects = [];

    /// <summary>By the name of its file in data/particles.</summary>
    public ParticleRecipe this[string name] => Find(recipes, name, $"data/particles/{name}.json", ParticleRecipe.Parse, new());

    /// <summary>What goes off together, from the back to the front: a list of recipes in a file of the data folder. Empty when there is none.</summary>
    public IReadOnlyList<ParticleRecipe> Effect(string name)
    {
        string file = $"data/{name}.json";
        return Stage.Current.Assets.Has(file) ? Find(effects, name, file, ParticleRecipe.ParseAll, []) : [];
    }

    private static T Find<T>(Dictionary<string, T> known, string name, string file, Func<string, T> parse, T otherwise)
    {
        if (known.TryGetValue(name, out var found)) return found;
        try { found = parse(Stage.Current.Assets.ReadText(file)); }
        catch (Exception e) when (e is IOException or JsonException or FormatException)
        {
            Log.Exception(e, $"Without particles: {file} can't be read.");
            found = otherwise;
        }
        return known[name] = found;
    }
}
