using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A short effect that starts each time it is shown, and hides itself when all of it is over.</summary>
public sealed class VFXElement : Component, IUpdated
{
    private const string RootPathResources = "VFX/";

    private readonly Particles[] particleSystems;
    private Vector3 origScale;

    private VFXElement(IEnumerable<ParticleRecipe> recipes) =>
        particleSystems = [.. recipes.Select(recipe => new Particles(recipe) { StartsWhenShown = true })];

    /// <param name="effectId">Name of a file in data/VFX. An unknown one gives an element that shows nothing.</param>
    /// <param name="unit">How large a unit of the drawing boards is where it is shown.</param>
    public static Node Build(string effectId, float unit = 1)
    {
        var recipes = Stage.Current.One<ParticleBook>().Effect(RootPathResources + effectId);
        if (recipes.Count == 0) Log.Error("Cant find VFX " + effectId);
        var element = new VFXElement(recipes);
        var parts = new Node("Particles");
        foreach (var system in element.particleSystems) parts.Add(new Node("Layer") { system });
        parts.Scale = unit;
        return new(effectId) { element, parts };
    }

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
    public void SetScaleFactor(float factor) => Node.LocalScale = origScale * factor;

    public void Update()
    {
        if (!Array.Exists(particleSystems, static system => system.IsPlaying)) Hide();
    }

    protected override void OnCreate() => origScale = Node.LocalScale;
}
