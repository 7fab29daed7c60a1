namespace Wubbix.Slime;

/// <summary>All that can be poured into the bowl, by name.</summary>
internal sealed class PourBook
{
    public Dictionary<string, PourRecipe> Recipes { get; } = DataFile.Read<Dictionary<string, PourRecipe>>("data/pours.json");
}
