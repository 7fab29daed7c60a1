using System.Globalization;

namespace Wubbix.Collections;

/// <summary>Free capsules: the first at once, the second soon after, and then one a day for those who have opened theirs.</summary>
public sealed partial class GachaManager
{
    private const string NEXT_KEY = "nextGachaTime", PENDING_KEY = "pendingGacha", FREE_KEY = "freeGachasGiven";

    private const int SecondsAfterSkip = 5;

    /// <summary>From one midnight to the end of the next day.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(2);

    private DateTime nextGachaTime;

    /// <summary>Until the next free capsule; none as long as none is on its way.</summary>
    public static TimeSpan? TimeLeft => IsPending && Instance is { } manager ? manager.nextGachaTime - Stage.Current.Clock.Now : null;

    private static bool IsPending
    {
        get => Stored.GetInt(PENDING_KEY) == 1;
        set => Stored.SetInt(PENDING_KEY, value ? 1 : 0);
    }

    public void ScheduleFreeGacha()
    {
        if (AppManager.DailyRewardMode != 0) return;
        var now = Clock.Now;
        nextGachaTime = GameUtils.GetPastDate(NEXT_KEY, now, ahead: LongestWait);
        if (IsPending || GachaCount != 0 || now < nextGachaTime) return;
        int given = Stored.GetInt(FREE_KEY);
        if (given == 1) nextGachaTime = now.AddMinutes(FirebaseHelper.GetInt("SecondGachaMinutes", 60));
        else if (given > 1) nextGachaTime = now.Date.AddDays(1).AddHours(FirebaseHelper.GetInt("GachaUnlockHour", 6));
        IsPending = true;
        Log.Message(string.Create(CultureInfo.InvariantCulture, $"Next Gacha:{nextGachaTime}"));
        GameUtils.SetPrefsDate(NEXT_KEY, nextGachaTime);
        Stored.SetInt(FREE_KEY, given + 1);
        AppManager.AnalyticsEvent("GachaSchedule", new()
        {
            ["unlockTime"] = nextGachaTime.ToString("hh:mm:ss", CultureInfo.InvariantCulture),
            ["intervalSeconds"] = (nextGachaTime - now).TotalSeconds.ToString(CultureInfo.InvariantCulture),
            ["freeGachasGiven"] = (given + 1).ToString(CultureInfo.InvariantCulture),
        });
    }

    /// <summary>For testers: the next free capsule is almost there.</summary>
    public void DebugSkipTimer()
    {
        nextGachaTime = Clock.Now.AddSeconds(SecondsAfterSkip);
        GameUtils.SetPrefsDate(NEXT_KEY, nextGachaTime);
    }

    private void GiveFreeGacha()
    {
        if (!IsPending)
        {
            if (GachaCount == 0) ScheduleFreeGacha();
            return;
        }
        if (nextGachaTime > Clock.Now) return;
        GachaCount++;
        IsPending = false;
        AppManager.AnalyticsEvent("GachaReady", new() { ["freeGachasGiven"] = Stored.GetInt(FREE_KEY).ToString(CultureInfo.InvariantCulture) });
    }
}
