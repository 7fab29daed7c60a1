namespace Wubbix.Progress;

/// <summary>What the milestone screen has to show: the way that the player has come since it was last shown.</summary>
public sealed class MilestoneProgressionShowPayload
{
    public float StartProgress { get; init; }
    public int StartMilestoneIndex { get; init; }

    /// <summary>In the order in which they are played.</summary>
    public List<ProgressStep> Steps { get; } = [];

    public float EndProgress { get; set; }
    public int EndMilestoneIndex { get; set; }

    /// <summary>Where the tutorial finger points in the end.</summary>
    public MilestoneRewardData? RewardToPointOn { get; set; }
}
