namespace Wubbix.Progress;

/// <summary>One milestone of the road.</summary>
public sealed class MilestoneData
{
    public MilestoneData(MilestoneDto entry, int index)
    {
        Index = index;
        Theme = MilestoneProgressionCreateData.Instance.GetTheme(entry.ThemeId);
        PathRewards = Fill(entry.PathRewards?.Take(MPRewardsService.Thresholds.Length), MPRewardSource.path);
        MilestoneRewards = Fill(entry.MilestoneRewards, MPRewardSource.milestone);
    }

    /// <summary>0 for the first.</summary>
    public int Index { get; }

    public ThemeData Theme { get; }

    /// <summary>By the thresholds at which they are reached; a place may be empty.</summary>
    public MilestoneRewardData?[] PathRewards { get; }

    /// <summary>What the milestone's box holds; a place may be empty.</summary>
    public MilestoneRewardData?[] MilestoneRewards { get; }

    public MilestoneState PreviousState { get; private set; }
    public MilestoneState CurrentState { get; private set; }

    /// <summary>The part of the way to the next milestone, 0..1.</summary>
    public float Progress { get; set; }

    public void SetState(MilestoneState state)
    {
        PreviousState = CurrentState;
        CurrentState = state;
    }

    private MilestoneRewardData?[] Fill(IEnumerable<MilestoneRewardDto?>? entries, MPRewardSource source) =>
        [.. (entries ?? []).Select(entry => MilestoneRewardData.TryCreate(entry, Index, source))];
}
