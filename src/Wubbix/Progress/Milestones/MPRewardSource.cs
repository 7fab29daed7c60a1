namespace Wubbix.Progress;

/// <summary>Where a reward lies. The names go to analytics.</summary>
public enum MPRewardSource
{
    /// <summary>The player has it from the start.</summary>
    none = 0,
    path = 1,
    milestone = 2,
}
