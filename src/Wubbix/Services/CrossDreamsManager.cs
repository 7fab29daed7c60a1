namespace Wubbix.Services;

/// <summary>What the sleeping pet dreams of.</summary>
public sealed partial class CrossDreamsManager : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static CrossDreamsManager? Instance => Stage.Current.Scenes.Get<CrossDreamsManager>();

    public bool IsActive => false;

    public void StartNewCrossDream() { }
    public void StopCrossDream() { }
}
