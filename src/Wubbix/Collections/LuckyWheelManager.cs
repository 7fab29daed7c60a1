using Engine;

namespace Wubbix.Collections;

/// <summary>The spins of the lucky wheel.</summary>
public sealed partial class LuckyWheelManager
{
    public static LuckyWheelManager Instance => Stage.Current.One<LuckyWheelManager>();

    public static bool IsAvailable => false;

    public void Init() { }
}
