namespace Wubbix.Util;

/// <summary>Actions that run later, for as long as their runner is active; and nodes on their way out.</summary>
public static partial class GameUtils
{
    /// <summary>Runs the action after seconds of game time, in the next frame at the earliest.</summary>
    public static void DelayedActionInvoke(Component runner, Action action, float seconds) => runner.Run(DelayedActionInvokeCR(action, seconds));

    /// <summary>Runs the action after that many frames; at once for 0.</summary>
    public static void DelayedFrameActionInvoke(Component runner, Action action, int frames) => runner.Run(DelayedFrameActionInvokeCR(action, frames));
    public static void DelayedInvoke(Component runner, Action action, int frames) => DelayedFrameActionInvoke(runner, action, frames);

    public static IEnumerator<Wait> DelayedActionInvokeCR(Action action, float seconds)
    {
        yield return seconds > 0 ? Wait.Seconds(seconds) : Wait.Frame;
        action();
    }

    public static IEnumerator<Wait> DelayedFrameActionInvokeCR(Action action, int frames)
    {
        if (frames > 0) yield return Wait.Frames(frames);
        action();
    }
}
