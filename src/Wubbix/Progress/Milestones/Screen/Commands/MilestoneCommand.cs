namespace Wubbix.Progress;

/// <summary>One step of what the milestone screen plays. It finishes however it ends.</summary>
public abstract class MilestoneCommand(MilestoneScreen screen, CancellationToken stop) : Command
{
    protected MilestoneScreen Screen => screen;
    protected CancellationToken Stop => stop;

    public sealed override async Task ExecuteAsync()
    {
        try { await Play(); }
        finally { Finish(); }
    }

    protected abstract Task Play();

    /// <summary>A milestone's box opens, and its cards turn over one by one.</summary>
    protected async Task OpenBox(MilestoneView view)
    {
        view.RewardsView.PrepareCardsReveal();
        screen.Path.Pet.Marvel(screen.Stage.Middle);
        await view.AnimateRewardsArea(screen.Stage, stop);
        await view.RewardsView.AnimateCardsReveal(screen.Stage, stop);
        await screen.Path.Pet.SinkBehind(stop);
        screen.Stage.Clear();
        view.UpdateState();
        screen.Path.Pet.PopUp();
    }
}
