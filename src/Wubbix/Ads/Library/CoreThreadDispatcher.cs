using System.Collections.Concurrent;

namespace Wubbix.Ads;

/// <summary>
/// Brings what the plugin tells to the main thread. Unlike <see cref="MainThreadDispatcher"/> it can run an action at once when it is there
/// already, and works off within one frame what comes in meanwhile.
/// </summary>
public sealed class CoreThreadDispatcher : Component, IUpdated
{
    private readonly ConcurrentQueue<Action> actions = new();
    private readonly MainThread mainThread = Stage.Current.MainThread;

    /// <param name="runInline">On the main thread the action runs before this returns.</param>
    public void Invoke(Action action, bool runInline)
    {
        if (runInline && mainThread.IsCurrent) action();
        else actions.Enqueue(action);
    }

    /// <summary>Returns once the action has run on the main thread; what it throws comes back.</summary>
    public void InvokeAndWait(Action action)
    {
        if (mainThread.IsCurrent)
        {
            action();
            return;
        }
        var run = new Task(action);
        actions.Enqueue(run.RunSynchronously);
        run.GetAwaiter().GetResult();
    }

    public void Update()
    {
        while (actions.TryDequeue(out var action))
        {
            try { action(); }
            catch (Exception e) { Log.Exception(e, "What the ads plugin told could not be followed; the rest goes on."); }
        }
    }
}
