namespace Engine;

/// <summary>The particle recipes of the assets.</summary>
public sealed class ParticleBook
{
    private const string Folder = "data/particles";

    private readonly Dictionary<string, ParticleRecipe> recipes = [];
    private readonly Dictionary<string, List<ParticleRecipe>> effects = [];

    public ParticleBook()
    {
        foreach (string file in Stage.Current.Assets.List(Folder))
            recipes[Path.GetFileNameWithoutExtension(file)] = DataFile.Read<ParticleRecipe>(file);
    }

    /// <summary>By the name of its file in data/particles.</summary>
    public ParticleRecipe this[string name] => recipes.TryGetValue(name, out var recipe) ? recipe : Without(name);

    /// <summary>What goes off together, from the back to the front: a list of recipes in a file of the data folder. Empty when there is none.</summary>
    public IReadOnlyList<ParticleRecipe> Effect(string name)
    {
        if (effects.TryGetValue(name, out var recipes)) return recipes;
        string file = $"data/{name}.json";
        return effects[name] = Stage.Current.Assets.Has(file) ? DataFile.Read<List<ParticleRecipe>>(file) : [];
    }

    private ParticleRecipe Without(string name)
    {
        Log.Error($"Without particles: there is no {Folder}/{name}.json.");
        return recipes[name] = new();
    }
}
