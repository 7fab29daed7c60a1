using System.Globalization;

namespace Wubbix.Ui;

/// <summary>Writes how long it takes until something happens.</summary>
/// <param name="whenOver">Called every frame from then on.</param>
public sealed class Countdown(Label text, Func<TimeSpan> left, Action? whenOver = null) : Component, IUpdated
{
    private long shownSeconds;

    public void Update()
    {
        var now = left();
        if (now <= TimeSpan.Zero)
        {
            whenOver?.Invoke();
            return;
        }
        if (shownSeconds == (long)now.TotalSeconds) return;
        shownSeconds = (long)now.TotalSeconds;
        text.Text = now.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
    }

    protected override void OnEnable()
    {
        shownSeconds = -1;
        Update();
    }
}
