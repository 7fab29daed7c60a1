/*
 * Passes searches by name and delayed actions on to GameUtils.
 */
namespace Wubbix.Util;

public static class EntityUtils
{
    public static Node? GetDeepChild(Node source, string name) => GameUtils.FindDeepChild(source, name);
    /// <summary>
    /// Null means that no node bears the name or that the found one has no T.
    /// </summary>
    public static T? GetDeepChild<T>(Node source, string name) where T : class => GetDeepChild(source, name)?.Get<T>();

    /// <summary>
    /// Returns the owner for chaining; a delay of 0 still waits one frame.
    /// </summary>
    public static T DelayedActionInvoke<T>(T owner, Action action, float delay) where T : Component
    {
        owner.Run(InvokeDelayedAction(action, delay));
        return owner;
    }

    public static IEnumerator<Wait> InvokeDelayedAction(Action action, float delay) => GameUtils.DelayedActionInvokeCR(action, delay);
}
