namespace Wubbix.Collections;

/// <summary>A line of text that counts down to the next free capsule, while one is on its way.</summary>
internal static class CapsuleCountdown
{
    /// <param name="otherwise">What it says else.</param>
    /// <param name="setting">The remote value that allows it.</param>
    public static Countdown Build(Label label, string otherwise, string setting, bool isAllowed) => new(label,
        () => FirebaseHelper.GetBool(setting, isAllowed) && GachaManager.TimeLeft is { } left ? left : TimeSpan.Zero,
        () => label.Text = otherwise)
    {
        Before = "Free one in ",
    };
}
