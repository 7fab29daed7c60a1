namespace Wubbix.Progress;

/// <summary>A card on the road is turned over.</summary>
public sealed class RewardStep(int milestoneIndex, int rewardIndex) : ProgressStep
{
    public int MilestoneIndex => milestoneIndex;
    public int RewardIndex => rewardIndex;

    public override string ToString() => $"RewardStep(milestoneIndex={milestoneIndex}, rewardIndex={rewardIndex})";
}
