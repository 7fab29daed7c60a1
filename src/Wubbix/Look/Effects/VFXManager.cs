using System.Numerics;

namespace Wubbix.Look;

/// <summary>Shows short effects by name, anywhere in the world and over all scenes. Those that are over are used again.</summary>
public sealed class VFXManager : Component
{
    /// <summary>Of all effects: whatever camera should see them looks at it.</summary>
    public static readonly Layer Layer = Layer.Named("Effects");

    private readonly List<VFXElement> effects = [];

    /// <summary>None before the main scene is there.</summary>
    public static VFXManager? Instance => Stage.Current.Scenes.Get<VFXManager>();

    /// <summary>With one more, the oldest has to go.</summary>
    public int MaxEffects { get; init; } = 100;

    /// <summary>Its place is over the scenes that are loaded later.</summary>
    public static Node Build()
    {
        var node = new Node("VFXManager") { new VFXManager() };
        (node.Order, node.Layer) = (1, Layer);
        return node;
    }

    /// <param name="effectId">Name of a file in data/VFX.</param>
    /// <returns>To be tinted, delayed or scaled at once.</returns>
    public VFXElement Show(string effectId, Vector3 position = default)
    {
        var element = FindIdle(effectId) ?? Add(effectId);
        element.Unit = Unit;
        element.SetScaleFactor(1);
        element.Node.Position = position;
        element.Node.Active = true;
        return element;
    }

    public void ClearAll()
    {
        foreach (var element in effects) element.Hide();
    }

    protected override void OnCreate()
    {
        if (Instance == this) return;
        Log.Error("Duplicate VFXManager Objects");
        Node.Destroy();
    }

    /// <summary>Of the drawing boards, where the main camera looks.</summary>
    private static float Unit => Camera.Main is { } camera ? 2 * camera.Size / Canvas.BoardHeight : 1;

    private VFXElement? FindIdle(string effectId)
    {
        foreach (var element in effects)
            if (!element.Node.Active && element.Node.Name == effectId) return element;
        return null;
    }

    private VFXElement Add(string effectId)
    {
        var node = VFXElement.Build(effectId);
        Node.Add(node);
        var element = node.Get<VFXElement>()!;
        effects.Add(element);
        if (effects.Count > MaxEffects)
        {
            effects[0].Node.Destroy();
            effects.RemoveAt(0);
        }
        return element;
    }
}
