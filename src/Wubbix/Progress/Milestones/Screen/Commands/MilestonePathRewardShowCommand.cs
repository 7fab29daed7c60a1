/*
 * Plays the reveal of one card on the road, with the pet lifted behind it on the darkened stage,
 * then has the milestone's view update its state.
 */
namespace Wubbix.Progress;

/// <summary>The pet has reached a card on the road.</summary>
public sealed class MilestonePathRewardShowCommand(MilestoneScreen screen, RewardStep step, CancellationToken stop) : MilestoneCommand(screen, stop)
{
    protected override async Task Play()
    {
        var view = Screen.Path.GetMilestoneView(step.MilestoneIndex);
        var (card, pet) = (view.GetPathReward(step.RewardIndex), Screen.Path.Pet);
        Screen.Stage.Darken();
        Screen.Stage.Lift(pet.Node, inFront: false);
        pet.Marvel(card.Node);
        // This also marks the reward as revealed in the replay.
        await card.PlayRevealAnimation(MPAnimationType.PathReward, Screen.Stage, Stop);
        Screen.Stage.Clear();
        view.UpdateState();
    }
}
