using Wubbix.Services;

namespace Wubbix.App;

/// <summary>The one way on which analytics events leave the game: counted, dated, tagged, sent and logged.</summary>
public sealed partial class AppManager
{
    /// <summary>What analytics services commonly keep of one event; they drop the rest.</summary>
    private const int MostParameters = 25;

    private static readonly int[] CopiedCounts = [1, 5, 10, 20, 50, 100];

    private static readonly SpecialEventData[] SpecialEvents =
    [
        new("AdShowInterstitial", 1, 0, "AdShowInterstitial01d0"),
        new("AdShowInterstitial", 5, 0, "AdShowInterstitial05d0"),
        new("AdShowInterstitial", 20, 0, "AdShowInterstitial20d0"),
        new("AdShowInterstitial", 20, 1, "AdShowInterstitial20d1"),
        new("AdShowRewarded", 3, 0, "AdShowRewarded3d0"),
        new("AdShowRewarded", 5, 0, "AdShowRewarded5d0"),
        new("AdShowRewarded", 10, 0, "AdShowRewarded10d0"),
    ];

    /// <param name="eventData">Whole numbers, floating-point numbers, yes or no, and texts. It comes back as it was.</param>
    /// <param name="sendCountEvent">Also sends copies that tell that it has happened for the 1st, 5th, 10th... time.</param>
    public static void AnalyticsEvent(string name, Dictionary<string, object>? eventData = null, bool sendCountEvent = false)
    {
        eventData ??= [];
        foreach (var (key, value) in eventData) CheckAnalyticsValue(key, value);
        int count = GetEventCount(name) + 1, days = DaysSinceFirstRun();
        if (sendCountEvent && CopiedCounts.Contains(count)) AnalyticsEvent(name + count, eventData);
        foreach (var special in SpecialEvents)
            if (special.IsValid(name, count, days)) AnalyticsEvent(special.EventName, eventData);
        Stage.Current.Preferences.SetInt(GetEventCountKey(name), count);

        var added = new List<string>();
        try
        {
            AddTo(eventData, added, "EventTotal", count);
            if (days >= 0) AddTo(eventData, added, "Days", days);
            AddTestGroups(name, eventData, added);
            if (eventData.Count > MostParameters) Log.Warning($"Event with too many parameters: {name} ({eventData.Count})");
            SendToAnalytics(name, eventData);
            TrackingManager.TrackEvent(name);
            Log.Message($"Sent an Analytics Event: {name} - {AnalyticsDictToStr(eventData)}");
        }
        finally
        {
            // Backwards, so that the sender's dictionary also keeps its order.
            for (int i = added.Count - 1; i >= 0; i--) eventData.Remove(added[i]);
        }
    }

    /// <summary>How often an event has been sent on this installation.</summary>
    public static int GetEventCount(string name) => Stage.Current.Preferences.GetInt(GetEventCountKey(name));

    public static string AnalyticsDictToStr(IReadOnlyDictionary<string, object>? dictionary) =>
        string.Join(", ", (dictionary ?? new Dictionary<string, object>()).Select(entry => $"{entry.Key}: {entry.Value ?? "null"}"));

    /// <summary>Everyone, or with less detail wanted one installation in twenty.</summary>
    public static bool IsDetailedAnalyticsUser()
    {
        const string key = "UniqueNumericId";
        if (FirebaseHelper.GetInt("AnalyticsDetail", 100) > 50) return true;
        var preferences = Stage.Current.Preferences;
        if (!preferences.Has(key))
        {
            preferences.SetInt(key, Stage.Current.Random.Next(2147483599));
            preferences.Flush();
        }
        return preferences.GetInt(key) % 20 == 0;
    }

    private static string GetEventCountKey(string name) => "ACTR-" + name;

    /// <summary>-1 before the game is ready.</summary>
    private static int DaysSinceFirstRun() => Ready ? (int)Math.Floor((Stage.Current.Clock.UtcNow - Instance!.firstRunTime).TotalDays) : -1;

    private static void CheckAnalyticsValue(string key, object? value)
    {
        if (value is null) throw new FormatException($"null analytics value for key '{key}'");
        if (value is not (int or long or float or bool or string or double))
            throw new FormatException($"Unsupported analytics data type for key '{key}': {value.GetType().Name}");
    }

    private static void AddTo(Dictionary<string, object> eventData, List<string> added, string key, object value)
    {
        eventData.Add(key, value);
        added.Add(key);
    }

    private static void SendToAnalytics(string name, Dictionary<string, object> eventData)
    {
        if (!FirebaseHelper.IsInitialized) return;
        OutsideServices.Current.Analytics.LogEvent(name, eventData.ToDictionary(entry => entry.Key, entry => ToParameter(entry.Value)));
    }

    private static object ToParameter(object value) => value switch
    {
        bool yes => yes ? 1L : 0L,
        int number => (long)number,
        float number => (double)number,
        _ => value,
    };
}
