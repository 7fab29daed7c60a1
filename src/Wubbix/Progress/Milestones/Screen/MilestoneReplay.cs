namespace Wubbix.Progress;

/// <summary>
/// How far the player has come as the screen shows it. What has been earned counts at once, but the road shows it step
/// by step: until then it stands where the player last saw it.
/// </summary>
public sealed class MilestoneReplay
{
    // By reference: the same thing may lie in several places.
    private readonly HashSet<MilestoneRewardData> unseen = new(ReferenceEqualityComparer.Instance);

    public int Index { get; private set; }

    /// <summary>The part of the way from there to the next milestone, 0..1.</summary>
    public float Progress { get; set; }

    /// <summary>Shows what is true now.</summary>
    public void CatchUp()
    {
        unseen.Clear();
        (Index, Progress) = (MPService.Instance.GetCurrentMilestoneIndex(), MPService.Instance.GetCurrentProgress());
    }

    /// <summary>Goes back to where the steps begin.</summary>
    public void Rewind(MilestoneProgressionShowPayload payload) => (Index, Progress) = (payload.StartMilestoneIndex, payload.StartProgress);

    /// <summary>Covers the rewards that these steps are going to reveal.</summary>
    public void Cover(MilestoneProgressionShowPayload payload)
    {
        var milestones = MPService.Instance.GetMilestones();
        foreach (var step in payload.Steps)
        {
            if (step is RewardStep reward && milestones[reward.MilestoneIndex].PathRewards[reward.RewardIndex] is { } won) unseen.Add(won);
            if (step is MilestoneTransitionStep transition) Cover(milestones[transition.ToIndex]);
            if (step is FirstMilestoneStep) Cover(milestones[payload.StartMilestoneIndex]);
        }
    }

    public void Reveal(MilestoneRewardData reward) => unseen.Remove(reward);
    public bool HasSeen(MilestoneRewardData reward) => !unseen.Contains(reward);

    public void MoveOn(int index) => (Index, Progress) = (index, 0);

    public MilestoneState StateOf(MilestoneData milestone) =>
        milestone.Index < Index ? MilestoneState.Deactivated : milestone.Index == Index ? MilestoneState.Active : MilestoneState.Locked;

    public float ProgressOf(MilestoneData milestone) => milestone.Index < Index ? 1 : milestone.Index == Index ? Progress : 0;

    private void Cover(MilestoneData milestone)
    {
        foreach (var reward in milestone.MilestoneRewards)
            if (reward is not null) unseen.Add(reward);
    }
}
