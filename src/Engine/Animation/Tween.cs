using SkiaSharp;

namespace Engine;

/// <summary>
/// Leads a value from one end to the other in game time, on behalf of a node. It goes on while the node is hidden and
/// ends with it; whoever awaits it is always released.
/// </summary>
public sealed class Tween
{
    private readonly Action<float> update;
    private readonly List<(float Share, TaskCompletionSource Source)> waiting = [];
    private float time;
    private bool hasStarted;

    private Tween(Node owner, float seconds, Action<float> update)
    {
        (Owner, Seconds, this.update) = (owner, seconds, update);
        Stage.Current.Tweens.Add(this);
    }

    public Node Owner { get; }
    public float Seconds { get; }
    public Ease Ease { get; init; } = Ease.Soft;

    /// <summary>Seconds before it starts.</summary>
    public float Delay { get; init; }

    public Action? Started { get; init; }

    /// <summary>Called when the goal is reached, not when the tween is cancelled.</summary>
    public Action? Completed { get; init; }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Done when the tween has ended, for whatever reason.</summary>
    public Task Ended => Reached(float.PositiveInfinity);

    /// <param name="update">Takes the share of the way, 0 to 1; curves that overshoot pass 1 on their way.</param>
    public static Tween Run(Node owner, float seconds, Action<float> update, Ease? ease = null, float delay = 0, Action? started = null, Action? completed = null) =>
        new(owner, seconds, update) { Ease = ease ?? Ease.Soft, Delay = delay, Started = started, Completed = completed };

    public static Tween Value(Node owner, float from, float to, float seconds, Action<float> update, Ease? ease = null, float delay = 0, Action? started = null, Action? completed = null) =>
        Run(owner, seconds, share => update(from + (to - from) * share), ease, delay, started, completed);

    public static Tween Colour(Node owner, SKColor from, SKColor to, float seconds, Action<SKColor> update, Ease? ease = null, float delay = 0, Action? started = null, Action? completed = null) =>
        Run(owner, seconds, share => update((SKColor)Easings.Blend(from, to, share)), ease, delay, started, completed);

    public static void CancelAll(Node owner) => Stage.Current.Tweens.CancelAll(owner);

    public void Cancel()
    {
        if (!IsRunning) return;
        IsRunning = false;
        ReleaseAll();
    }

    /// <summary>Lets an awaiter go on early: done as soon as that share of the way is reached, or the tween has ended.</summary>
    public Task Reached(float share)
    {
        if (!IsRunning) return Task.CompletedTask;
        var source = new TaskCompletionSource();
        waiting.Add((share, source));
        return source.Task;
    }

    internal void Step(float seconds)
    {
        time += seconds;
        if (time < Delay) return;
        if (!hasStarted)
        {
            hasStarted = true;
            Started?.Invoke();
            if (!IsRunning) return;
        }
        bool isOver = time >= Delay + Seconds;
        float share = isOver ? 1 : Ease.At((time - Delay) / Seconds);
        update(share);
        if (!IsRunning) return;
        if (isOver) Complete();
        else Release(share);
    }

    private void Complete()
    {
        IsRunning = false;
        try { Completed?.Invoke(); }
        finally { ReleaseAll(); }
    }

    private void Release(float share)
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            if (waiting[i].Share > share) continue;
            var (_, source) = waiting[i];
            waiting.RemoveAt(i--);
            source.SetResult();
        }
    }

    private void ReleaseAll()
    {
        var all = waiting.ToArray();
        waiting.Clear();
        foreach (var (_, source) in all) source.SetResult();
    }
}
