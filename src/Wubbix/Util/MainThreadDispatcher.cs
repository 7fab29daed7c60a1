namespace Wubbix.Util;

/// <summary>Hands work from any thread to the frame loop.</summary>
public static class MainThreadDispatcher
{
    /// <summary>The action runs once, in the next frame, in the order of posting. A failing one is logged; the rest runs.</summary>
    public static void RunOnMainThread(Action action) => Stage.Current.MainThread.Post(static state => ((Action?)state)?.Invoke(), action);
}
