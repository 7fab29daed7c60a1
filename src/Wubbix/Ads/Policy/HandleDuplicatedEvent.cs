namespace Wubbix.Ads;

/// <summary>An occasion without an ad is reported once, until something else has happened there.</summary>
public sealed class HandleDuplicatedEvent
{
    /// <summary>Seconds between two lines in the log about reports that were left out.</summary>
    private const double LogInterval = 10;

    private static readonly string[] Watched = ["AdNotReady", "AdNotAllowed"];

    private readonly Dictionary<(string Event, string Flow), double> reported = [];

    /// <param name="now">Seconds of game time.</param>
    /// <returns>Whether the event is to be left out.</returns>
    public bool Perform(string eventName, IReadOnlyDictionary<string, object> data, double now)
    {
        if (!data.TryGetValue("flow", out object? value) || value is not string flow) return false;
        foreach (string watched in Watched)
        {
            if (eventName != watched) reported.Remove((watched, flow));
            else if (!reported.TryAdd((watched, flow), now))
            {
                if (now - reported[(watched, flow)] > LogInterval)
                {
                    reported[(watched, flow)] = now;
                    Log.Message($"Skipped duplicate Analytics Event: {eventName} - {AppManager.AnalyticsDictToStr(data)}");
                }
                return true;
            }
        }
        return false;
    }
}
