using Engine;

namespace Wubbix.Pet;

/// <summary>Dirt on the pet, what it leaves on the floor, and its sickness.</summary>
public sealed partial class DirtManager : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static DirtManager? Instance => Stage.Current.Scenes.Get<DirtManager>();

    public static Node Build() => new("DirtManager") { new DirtManager() };

    public bool HasPoop => false;

    /// <summary>Some dirt has gone, but not all trouble with it.</summary>
    public bool IsPartiallyClean => false;

    /// <summary>Whether this room shows dirt at all.</summary>
    public bool ShowDirt { set { } }

    /// <summary>Makes the pet as dirty as it is by now.</summary>
    public void ReadStatus() { }
}
