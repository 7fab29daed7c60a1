namespace Wubbix.Pet;

/// <summary>What the acting does to the world around the face.</summary>
public sealed partial class PetFace
{
    private readonly Dictionary<string, Particles> effects = [];

    /// <summary>Particles come out of the mouth. The clips call it.</summary>
    /// <param name="recipe">A file of data/particles.</param>
    public void ShowEffect(string recipe)
    {
        if (!effects.TryGetValue(recipe, out var particles))
        {
            effects[recipe] = particles = new(recipe);
            mouth.Node.Add(new Node(recipe) { particles });
        }
        particles.Play();
    }

    /// <summary>The whole jelly trembles. The clips call it.</summary>
    public void JoltJelly(float force) => slimer?.MakeRandomForce(force);
}
