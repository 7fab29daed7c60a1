namespace Wubbix.Services;

/// <summary>
/// Tells whether the player may be in the European Economic Area. There is no service to ask here: the setting "IsInEEA" answers, and without it
/// they may be.
/// </summary>
public static class GDPRValidation
{
    /// <param name="answered">Called in a later frame: in the area or unknown, and what went wrong; empty for nothing.</param>
    public static void GDPRStatusCheck(Component caller, Action<bool, string> answered) =>
        GameUtils.DelayedActionInvoke(caller, () => answered(FirebaseHelper.GetBool("IsInEEA", true), ""), 0);
}
