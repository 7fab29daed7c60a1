/*
 * Adds up seconds per section for analytics. Start closes whatever runs before it opens a new
 * stopwatch, while reading and resetting leave the running one going.
 */
namespace Wubbix.Util;

/// <summary>How long the player spends on what; one section runs at a time.</summary>
public sealed class AppTimer
{
    private readonly Dictionary<TimerSection, AppTimerData> timers =
        Enum.GetValues<TimerSection>().ToDictionary(section => section, _ => new AppTimerData());

    public static AppTimer Instance => Stage.Current.One<AppTimer>();

    public void Start(TimerSection section)
    {
        // Must come first: replacing the stopwatch of a section that is started twice would lose
        // its seconds.
        StopAll();
        timers[section].Timer = RealtimeStopwatch.Start();
    }

    public void StopAll()
    {
        foreach (var timer in timers.Values) timer.Stop();
    }

    public void ResetAll()
    {
        foreach (var timer in timers.Values) timer.Clear();
    }

    public Dictionary<string, object> GetAnalyticsData() =>
        timers.ToDictionary(timer => timer.Key.ToString(), timer => (object)timer.Value.Read());
}
