using System.Numerics;
using SkiaSharp;

namespace Wubbix.Look;

/// <summary>A short effect that starts each time it is shown, and hides itself when all of it is over.</summary>
public sealed class VFXElement : Component, IUpdated
{
    private const string RootPathResources = "VFX/";

    private readonly Particles[] particleSystems;
    private readonly Node parts = new("Particles");

    private VFXElement(IEnumerable<ParticleRecipe> recipes) =>
        particleSystems = [.. recipes.Select(recipe => new Particles(recipe) { StartsWhenShown = true })];

    /// <param name="effectId">Name of a file in data/VFX. An unknown one gives an element that shows nothing.</param>
    public static Node Build(string effectId)
    {
        var recipes = Stage.Current.One<ParticleBook>().Effect(RootPathResources + effectId);
        if (recipes.Count == 0) Log.Error("Cant find VFX " + effectId);
        var element = new VFXElement(recipes);
        foreach (var system in element.particleSystems) element.parts.Add(new Node("Layer") { system });
        return new(effectId) { element, element.parts };
    }

    /// <summary>How large a unit of the drawing boards is where the effect is shown.</summary>
    public float Unit { get => parts.Scale; set => parts.Scale = value; }

    public void Show()
    {
        Node.Active = true;
        foreach (var system in particleSystems)
        {
            system.Stop();
            system.Clear();
            system.Play();
        }
    }

    /// <param name="position">In the world.</param>
    public void Show(Vector3 position)
    {
        Node.Position = position;
        Show();
    }

    public void Hide() => Node.Active = false;

    /// <summary>What is in the air finishes its life.</summary>
    public void Stop()
    {
        foreach (var system in particleSystems) system.Stop();
    }

    public void SetStartColor(SKColor color, bool keepAlpha)
    {
        foreach (var system in particleSystems)
            system.StartColour = keepAlpha ? color.WithAlpha(system.StartColour?.Alpha ?? byte.MaxValue) : color;
    }

    /// <param name="delay">In seconds.</param>
    public void SetDelay(float delay)
    {
        foreach (var system in particleSystems) system.StartDelay = delay;
    }

    /// <summary>1 is the size that the effect was made in.</summary>
    public void SetScaleFactor(float factor) => Node.Scale = factor;

    public void Update()
    {
        if (!Array.Exists(particleSystems, static system => system.IsPlaying)) Hide();
    }
}
