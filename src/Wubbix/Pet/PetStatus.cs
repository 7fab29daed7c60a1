namespace Wubbix.Pet;

/// <summary>What the pet needs.</summary>
public static partial class PetStatus
{
    public static void Save() { }
    public static void Load() { }
}
