namespace Wubbix.Collections;

/// <summary>A day of missions begins at an hour of the player's own clock.</summary>
public static class MissionDay
{
    private const string LatestRefreshKey = "LatestMissionRefresh";

    /// <summary>When the missions change again.</summary>
    public static DateTime Next => Latest(Stage.Current.Clock.Now).AddDays(1);

    /// <summary>A day has begun whose missions nobody has drawn yet.</summary>
    public static bool IsNew
    {
        get
        {
            var now = Stage.Current.Clock.Now;
            var latest = Latest(now);
            return now > latest && latest > GameUtils.GetPastDate(LatestRefreshKey, now.AddDays(-1));
        }
    }

    public static void Begin() => GameUtils.SetPrefsDate(LatestRefreshKey, Latest(Stage.Current.Clock.Now));

    private static DateTime Latest(DateTime now)
    {
        var today = now.Date.AddHours(Math.Clamp(FirebaseHelper.GetInt("DailyMissionsHour", 6), 0, 23));
        return now < today ? today.AddDays(-1) : today;
    }
}
