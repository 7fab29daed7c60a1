using Engine;

namespace Wubbix.Pet;

public sealed partial class WashRoom : Component
{
    /// <summary>What makes a sick pet well. The member names are stored.</summary>
    public enum HealingDevice
    {
        Pill = 0,
        Syringe = 1,
        Pacifier = 2,
        Toothbrush = 3,
    }
}
