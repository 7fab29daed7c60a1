namespace Wubbix.Progress;

/// <summary>The jelly flows on, and the pet with it.</summary>
public sealed class MilestoneProgressFillCommand(MilestoneScreen screen, ProgressFillStep step, CancellationToken stop) : MilestoneCommand(screen, stop)
{
    protected override async Task Play()
    {
        var view = Screen.Path.GetMilestoneView(step.MilestoneIndex);
        var timing = MPAnimationsConfigs.Instance.GetConfig<ProgressFillAnimationConfig>(MPAnimationType.ProgressFill);
        IProgressFillTarget road = view.Road;
        float from = road.GetProgress();
        // A card that was left behind makes the jelly flow back to it.
        float seconds = MathF.Abs(step.To - from) / timing.Speed;
        await Screen.Node.TweenNormalizedAsync(timing, seconds, share => Fill(float.Lerp(from, step.To, share)), Stop);
        Fill(step.To);
        view.LookAhead();

        void Fill(float progress) => road.SetProgress(Screen.Path.Replay.Progress = progress);
    }
}
