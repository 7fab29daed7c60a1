using Engine;
using Wubbix.Progress;

namespace Wubbix.Pet;

/// <summary>Something that the pet wears on its face, and that follows it.</summary>
public sealed partial class PetAccessory : Component
{
    public static Node Build(CreateElementAccessory accessory) => new(accessory.Name) { new PetAccessory() };
}
