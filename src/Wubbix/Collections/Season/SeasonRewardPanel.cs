namespace Wubbix.Collections;

/// <summary>A present for the time of the year.</summary>
public sealed partial class SeasonRewardPanel : Panel
{
    /// <summary>True when there was a present to choose.</summary>
    public bool ShowIfNeeded() => false;
}
