namespace Wubbix.Progress;

/// <summary>The player sees the road for the first time: the box at the present milestone opens.</summary>
public sealed class MilestoneFirstOpenCommand(MilestoneScreen screen, CancellationToken stop) : MilestoneCommand(screen, stop)
{
    protected override async Task Play()
    {
        Log.Message("[Milestone Progression] Show panel at first time");
        var timing = MPAnimationsConfigs.Instance.GetConfig<DelayAnimationConfig>(MPAnimationType.FirstOpenPanel);
        await Screen.Node.DelayAsync(timing.DelayBeforeStart, Stop);
        await OpenBox(Screen.Path.GetMilestoneView(Screen.Path.Replay.Index));
    }
}
