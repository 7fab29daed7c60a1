using Engine;

namespace Wubbix.Pet;

/// <summary>Makes drinks of food.</summary>
public sealed partial class BlenderEngine : Component
{
    /// <summary>None until its scene is there.</summary>
    public static BlenderEngine? Instance => Stage.Current.Scenes.Get<BlenderEngine>();

    /// <summary>It stands on the table.</summary>
    public new bool IsActive => false;

    public void Hide() { }

    public bool IsDrinking() => false;

    /// <summary>The button is there once the player has reached the blender.</summary>
    public void RefreshBlenderButton() { }
}
