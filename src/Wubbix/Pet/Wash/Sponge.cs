using Engine;

namespace Wubbix.Pet;

/// <summary>Rubs dirt off the pet.</summary>
public sealed partial class Sponge : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static Sponge? Instance => Stage.Current.Scenes.Get<Sponge>();

    public bool IsCurrentlyInUse() => false;

    /// <summary>Shows beginners how to wash.</summary>
    public void ShowFinger() { }
}
