using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The particle recipes of the assets, by the names of their files in data/particles.</summary>
public sealed class ParticleBook
{
    internal static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, Converters = { new ColourConverter() },
    };

    private readonly Dictionary<string, ParticleRecipe> recipes = [];

    public ParticleRecipe this[string name]
    {
        get
        {
            if (recipes.TryGetValue(name, out var recipe)) return recipe;
            try { recipe = ParticleRecipe.Parse(Stage.Current.Assets.ReadText($"data/particles/{name}.json")); }
            catch (Exception e) when (e is IOException or JsonException or FormatException)
            {
                Log.Exception(e, $"Without particles: data/particles/{name}.json can't be read.");
                recipe = new();
            }
            return recipes[name] = recipe;
        }
    }
}
