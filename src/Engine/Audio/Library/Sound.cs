namespace Engine;

/// <summary>A sound effect with all that its recipe takes from its family or from another sound.</summary>
public sealed record Sound(string Name, SoundFamily Family, SoundRecipe Recipe)
{
    public float[] Render()
    {
        int seed = Name.Aggregate(17, (sum, letter) => unchecked(sum * 31 + letter)); // the same on every machine
        float[] samples = Synth.Render(Recipe, seed, Recipe.Shift);
        return Mastering.Finish(samples, Family.Loudness + Recipe.Louder, Recipe.Loop > 0);
    }
}
