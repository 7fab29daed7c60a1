namespace Wubbix.Ads;

/// <summary>Some films give a thing only so often a day. Without a remote value, "Ad" + occasion + "PerDay", there is no limit.</summary>
public static class FilmsOfTheDay
{
    /// <summary>The player has seen as many today as there are.</summary>
    public static bool AreOver(AdFlow flow) => GetMost(flow) is >= 0 and var most && GetSeen(flow) >= most;

    /// <summary>The next day begins at midnight of the player's own clock.</summary>
    public static TimeSpan UntilTomorrow() => Stage.Current.Clock.Now.Date.AddDays(1) - Stage.Current.Clock.Now;

    /// <summary>One was seen to its end.</summary>
    public static void Count(AdFlow flow)
    {
        if (GetMost(flow) < 0) return;
        Stage.Current.Preferences.SetInt(SeenKey(flow), GetSeen(flow) + 1);
        GameUtils.SetPrefsDate(DayKey(flow), Stage.Current.Clock.Now);
    }

    private static int GetMost(AdFlow flow) => FirebaseHelper.GetInt($"Ad{flow}PerDay", -1);

    private static int GetSeen(AdFlow flow) =>
        GameUtils.GetPastDate(DayKey(flow), default).Date == Stage.Current.Clock.Now.Date ? Stage.Current.Preferences.GetInt(SeenKey(flow)) : 0;

    private static string SeenKey(AdFlow flow) => $"Ad{flow}Seen";
    private static string DayKey(AdFlow flow) => $"Ad{flow}SeenLast";
}
