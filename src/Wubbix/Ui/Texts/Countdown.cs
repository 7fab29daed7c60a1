namespace Wubbix.Ui;

/// <summary>Writes how long it takes until something happens.</summary>
/// <param name="whenOver">Called every frame from then on.</param>
public sealed class Countdown(Label text, Func<TimeSpan> left, Action? whenOver = null) : Component, IUpdated
{
    private long shownSeconds = -1;

    /// <summary>What stands before the time.</summary>
    public string Before { get; init; } = "";

    public void Update()
    {
        var now = left();
        Show(Math.Max(0, (long)now.TotalSeconds));
        if (now <= TimeSpan.Zero) whenOver?.Invoke();
    }

    protected override void OnEnable()
    {
        shownSeconds = -1;
        Update();
    }

    private void Show(long seconds)
    {
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        text.Text = $"{Before}{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }
}
