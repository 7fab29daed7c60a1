namespace Wubbix.Collections;

/// <summary>Something for everyone who comes back on another day.</summary>
public sealed partial class DailyRewardPanel : Panel
{
    /// <summary>True when there was a reward to show.</summary>
    public bool ShowIfNeeded() => false;
}
