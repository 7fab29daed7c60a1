using System.Globalization;

namespace Wubbix.Collections;

/// <summary>A line of text that counts down to the next free capsule, while one is on its way.</summary>
/// <param name="otherwise">What it says else.</param>
/// <param name="setting">The remote value that allows it.</param>
internal sealed class CapsuleCountdown(Label label, string otherwise, string setting, bool isAllowed)
{
    private long shownSeconds = -1;

    public void Refresh()
    {
        long seconds = FirebaseHelper.GetBool(setting, isAllowed) && GachaManager.TimeLeft is { } left ? (long)left.TotalSeconds : -1;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        label.Text = seconds < 0 ? otherwise : "Free one in " + TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
    }
}
