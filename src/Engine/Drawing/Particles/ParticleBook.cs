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

    private const string Folder = "data/particles";

    private readonly Dictionary<string, ParticleRecipe> recipes = [];
    private readonly Dictionary<string, ParticleRecipe[]> effects = [];

    public ParticleBook()
    {
        foreach (string file in Stage.Current.Assets.List(Folder))
            recipes[Path.GetFileNameWithoutExtension(file)] = Read(file, ParticleRecipe.Parse, new());
    }

    /// <summary>By the name of its file in data/particles.</summary>
    public ParticleRecipe this[string name] => recipes.TryGetValue(name, out var recipe) ? recipe : Without(name);

    /// <summary>What goes off together, from the back to the front: a list of recipes in a file of the data folder. Empty when there is none.</summary>
    public IReadOnlyList<ParticleRecipe> Effect(string name)
    {
        if (effects.TryGetValue(name, out var recipes)) return recipes;
        string file = $"data/{name}.json";
        return effects[name] = Stage.Current.Assets.Has(file) ? Read(file, ParticleRecipe.ParseAll, []) : [];
    }

    private ParticleRecipe Without(string name)
    {
        Log.Error($"Without particles: there is no {Folder}/{name}.json.");
        return recipes[name] = new();
    }

    private static T Read<T>(string file, Func<string, T> parse, T otherwise)
    {
        try { return parse(Stage.Current.Assets.ReadText(file)); }
        catch (Exception e) when (e is IOException or JsonException or FormatException)
        {
            Log.Exception(e, $"Without particles: {file} can't be read.");
            return otherwise;
        }
    }
}
