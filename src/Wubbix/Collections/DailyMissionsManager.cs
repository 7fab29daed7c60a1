using Engine;

namespace Wubbix.Collections;

/// <summary>Small tasks for every day.</summary>
public sealed partial class DailyMissionsManager : Component
{
    public static new bool IsActive => false;
}
