/*
 * Plays the move between two milestones, whose views must have their Data by then. Animate and
 * AnimateFly belong together: the first lifts the icon onto the stage, the second puts it back,
 * and between them the path unlocks the new milestone.
 */
namespace Wubbix.Progress;

/// <summary>The player moves on to the next milestone: its icon takes its colours and drops into the new box, which opens.</summary>
public sealed class MilestoneUnlockCommand(MilestoneScreen screen, MilestoneTransitionStep step, CancellationToken stop) : MilestoneCommand(screen, stop)
{
    protected override async Task Play()
    {
        var (stage, path) = (Screen.Stage, Screen.Path);
        var from = path.GetMilestoneView(step.FromIndex);
        var to = path.GetMilestoneView(step.ToIndex);
        Log.Message($"[Milestone Progression] Unlocking milestone From ({step.FromIndex} - {from.Data!.CurrentState}) To ({step.ToIndex} - {to.Data!.CurrentState})");
        path.Replay.MoveOn(step.ToIndex);
        path.Pet.Mood = "joy";
        Screen.BlockerFade(fadeIn: true);
        Screen.AnimateTransition(to.Data.Theme);
        from.UpdateDecoState();
        await from.NextMilestoneIcon.Animate(stage, Stop);
        await path.AnimateUnlockMilestone(step.ToIndex, Stop);
        Screen.BlockerFade(fadeIn: false);
        await from.NextMilestoneIcon.AnimateFly(to.RewardsView, stage, Stop);
        await OpenBox(to);
        from.UpdateState();
        // A cancelled stop leaves Play before this line, and the controller then calls the
        // screen's Settle.
        Screen.ClearTransitionAnimation();
    }
}
