using System.Text.Json;

namespace Wubbix.Slime;

/// <summary>All that can be poured into the bowl, by name.</summary>
internal sealed class PourBook
{
    private const string File = "data/pours.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { Converters = { new ColourConverter() } };

    public Dictionary<string, PourRecipe> Recipes { get; } =
        JsonSerializer.Deserialize<Dictionary<string, PourRecipe>>(Stage.Current.Assets.ReadText(File), Format)!;
}
