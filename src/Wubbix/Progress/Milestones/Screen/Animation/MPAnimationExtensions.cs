namespace Wubbix.Progress;

/// <summary>Movements of the milestone screen that can be awaited, and stopped with the sequence that they belong to.</summary>
public static class MPAnimationExtensions
{
    /// <param name="onUpdate">Takes the share of the way, which may pass 1 before it settles there.</param>
    /// <exception cref="OperationCanceledException">The sequence has been stopped.</exception>
    public static async Task TweenNormalizedAsync(this Node node, AnimationConfig config, float duration, Action<float> onUpdate, CancellationToken stop)
    {
        stop.ThrowIfCancellationRequested();
        var sounds = new AnimationSoundPlayer(config.AnimationSounds);
        var tween = Tween.Run(node, duration, Update, config.Easing, config.DelayBeforeStart);
        _ = AwaitEnd(tween, sounds, stop);
        await (config.EarlyRelease is { } at ? tween.Reached(at) : tween.Ended);
        stop.ThrowIfCancellationRequested();

        void Update(float share)
        {
            onUpdate(share);
            sounds.Tick(share);
        }
    }

    /// <summary>Waits in game time.</summary>
    public static Task DelayAsync(this Node node, float seconds, CancellationToken stop) =>
        node.TweenNormalizedAsync(Silence, seconds, static _ => { }, stop);

    private static readonly DelayAnimationConfig Silence = new();

    private static async Task AwaitEnd(Tween tween, AnimationSoundPlayer sounds, CancellationToken stop)
    {
        using (stop.Register(tween.Cancel)) await tween.Ended;
        sounds.Stop();
    }
}
