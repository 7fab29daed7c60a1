using Engine;

namespace Wubbix.Collections;

/// <summary>Something for everyone who comes back on another day.</summary>
public sealed partial class DailyRewardPanel : Component
{
    /// <summary>True when there was a reward to show.</summary>
    public bool ShowIfNeeded() => false;

    public void Hide() { }
}
