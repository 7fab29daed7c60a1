using Engine;

namespace Wubbix.Pet;

/// <summary>Eyes, mouth and mood of the pet.</summary>
public sealed partial class PetFace : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static PetFace? Instance => Stage.Current.Scenes.Get<PetFace>();

    /// <summary>Binds the face to the slime, once that has its look.</summary>
    public void Init() { }
}
