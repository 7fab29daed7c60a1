/*
 * Writes the time left until TimeToUpdate into a label, only when the second changes, and calls
 * whenOver once none is left.
 */
namespace Wubbix.Collections;

/// <summary>Writes how long it takes until there are new spins.</summary>
internal sealed class SpinCountdown(Label text, Action whenOver) : Component, IUpdated
{
    private long shownSeconds;

    public void Update()
    {
        var left = LuckyWheelManager.Instance.TimeToUpdate - Clock.UtcNow;
        if (left <= TimeSpan.Zero)
        {
            whenOver();
            return;
        }
        if (shownSeconds == (long)left.TotalSeconds) return;
        shownSeconds = (long)left.TotalSeconds;
        text.Text = left.ToString(@"hh\:mm\:ss");
    }

    protected override void OnEnable()
    {
        // No time left counts as -1 seconds, so the first Update always writes.
        shownSeconds = -1;
        Update();
    }
}
