/*
 * Spends a gain piece by piece along the road. AddProgress repeats Walk until nothing is left;
 * Walk passes the path rewards of the active milestone, then either stops or arrives at the next
 * one. Each move changes the state at once and is also written as a step into the payload, so the
 * order of steps is the order in which the screen can replay them. Present receives the payload
 * last, when all rewards are given and the progress is stored.
 */
namespace Wubbix.Progress;

/// <summary>Walks the road: turns what the player has earned into steps and gives the rewards on the way.</summary>
public sealed partial class MPService
{
    /// <summary>Sums of decimal parts miss their mark by less than this.</summary>
    private const float ROUNDING = 1e-6f;

    private int currentIndex;
    private float progress, earlyGains;

    /// <param name="delta">1 for the whole way from one milestone to the next.</param>
    public void AddProgress(float delta)
    {
        // Written as a negation so that NaN is turned away too, along with zero and negative
        // gains.
        if (!(delta > 0) || !IsInitialized) return;
        if (ActiveMilestone is null)
        {
            earlyGains += delta;
            return;
        }
        var gain = new MilestoneProgressionShowPayload { StartProgress = progress, StartMilestoneIndex = currentIndex };
        // Each round crosses one milestone at most: from .9, a gain of .3 uses .1 to arrive and
        // leaves .2 for the next round.
        for (float rest = delta; rest > 0;) rest = Walk(rest, gain);
        gain.EndProgress = progress;
        gain.EndMilestoneIndex = currentIndex;
        UserData.ProgressInLevel = progress;

        bool opensPanel = UserData.OnBoardingDone && gain.Steps.Exists(step => step is RewardStep or MilestoneTransitionStep);
        LogGain(delta, gain, opensPanel);
        Present(gain, opensPanel, delta);
    }

    /// <summary>Goes on to the next milestone at most.</summary>
    /// <returns>What is left to walk.</returns>
    private float Walk(float rest, MilestoneProgressionShowPayload gain)
    {
        rest = WalkPastRewards(rest, gain);
        if (rest <= 0) return 0;
        float gap = 1 - progress;
        // Ending exactly on 1 doesn't arrive yet; the next gain does. The last milestone has
        // nothing after it, so there the ring stays at 1 and the surplus is dropped.
        if (rest <= gap + ROUNDING || currentIndex == LastMilestoneIndex)
        {
            FillTo(Math.Min(1, progress + rest), gain);
            return 0;
        }
        FillTo(1, gain);
        Arrive(gain);
        return rest - gap;
    }

    private float WalkPastRewards(float rest, MilestoneProgressionShowPayload gain)
    {
        var rewards = ActiveMilestone!.PathRewards;
        for (int i = 0; i < rewards.Length; i++)
        {
            if (rewards[i] is not { IsUnlocked: false, IsVisible: true } reward) continue;
            // FillTo moves progress, so each gap counts from the last stop. From .4 with .3 to go,
            // the reward at .5 takes .1, and the remaining .2 ends at .7, before .75.
            float threshold = MPRewardsService.Thresholds[i], gap = threshold - progress;
            if (rest <= gap + ROUNDING)
            {
                FillTo(progress + rest, gain);
                return 0;
            }
            FillTo(threshold, gain);
            gain.Steps.Add(new RewardStep(currentIndex, i));
            Give(reward, gain);
            rest -= gap;
        }
        return rest;
    }

    private void Arrive(MilestoneProgressionShowPayload gain)
    {
        gain.Steps.Add(new MilestoneTransitionStep(currentIndex, currentIndex + 1));
        // Must come before the player is moved on, because ActiveMilestone means the new milestone
        // from then on.
        ActiveMilestone!.SetState(MilestoneState.Deactivated);
        UserData.GoToNextMilestone();
        StandOnPlayersMilestone();
        ActiveMilestone.SetState(MilestoneState.Active);
        ActiveMilestone.Progress = progress;
        foreach (var reward in ActiveMilestone.MilestoneRewards)
            if (reward is { IsUnlocked: false, IsVisible: true }) Give(reward, gain);
    }

    private void FillTo(float target, MilestoneProgressionShowPayload gain)
    {
        gain.Steps.Add(new ProgressFillStep(currentIndex, target));
        // The target is the share of the whole way, not the distance walked.
        ActiveMilestone!.Progress = progress = target;
    }

    private void Give(MilestoneRewardData reward, MilestoneProgressionShowPayload gain)
    {
        MPRewardsService.Instance.TryGiveReward(reward, setFree: false, sendAnalytics: true);
        // When one gain brings several such rewards, the last one is pointed at.
        if (IsRewardWithCTA(reward)) gain.RewardToPointOn = reward;
    }

    /// <summary>The player should go there at once.</summary>
    private bool IsRewardWithCTA(MilestoneRewardData slot) =>
        slot.Reward is MPFeatureReward { Feature.Type: var type } && featuresWithCTA.Contains(type);

    /// <summary>What was earned while the player's state could still be replaced by a backup.</summary>
    private void ApplyEarlyGains()
    {
        float gains = earlyGains;
        // Emptied first, because AddProgress collects here again while no milestone is active.
        earlyGains = 0;
        AddProgress(gains);
    }

    private static void LogGain(float delta, MilestoneProgressionShowPayload gain, bool opensPanel)
    {
        Log.Message($"MP :: AddProgress. Delta: {delta}. Should open panel: {opensPanel}, OnBoardingDone: {UserData.OnBoardingDone}");
        for (int i = 0; i < gain.Steps.Count; i++) Log.Message($"\tMP :: AddProgress. Step {i}: {gain.Steps[i]}");
    }
}
