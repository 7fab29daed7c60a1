/*
 * Moves stored dates back by a number of hours, so that whatever measures the time since them
 * finds more of it. PromoteUserTime changes the preferences first, then refreshes the pet and the
 * dirt, and last corrects the copies in the running AppManager.
 */
using Wubbix.Pet;

namespace Wubbix.App;

/// <summary>Lets testers skip time: the game's stored times move back, as if so much had passed since.</summary>
public sealed partial class AppManager
{
    /// <summary>
    /// Keys of preferences. A stored time that isn't listed here stays where it is when time is
    /// skipped.
    /// </summary>
    private static readonly string[] ShiftedDates =
    [
        "nextGachaTime", LastSessionTimeKey, "CardSpecialOfferTime", "LatestMissionRefresh", "LastChallengeTime", "LastCoinsReward", "LastDailyReward",
        "RATING_LAST_KEY", "LastNoAdsPopupTime", "LAST_DAILY_REWARD_KEY", "LAST_DAILY_EMOTIONS_KEY", "LastFlyingChestShowTime", "NextSicknessTime",
        "LoveLastUseTime", "update.happiness", "update.fullness", "update.cleanliness", "update.wakefullness",
        "LAST_GET_HITS_TIME", "LAST_RV_FOR_HITS_TIME", "LAST_POPUP_OPEN",
    ];

    public static void PromoteUserTime(double hours)
    {
        // Skipping 24 hours makes a player who began an hour ago 25 hours old.
        var first = GameUtils.GetPrefsDate(FirstRunTimeKey, Stage.Current.Clock.UtcNow, "Invalid firstRunTime").AddHours(-hours);
        GameUtils.SetPrefsDate(FirstRunTimeKey, first);
        foreach (string key in ShiftedDates) SubPrefsDateHours(key, hours);
        PetStatus.Load();
        DirtManager.Instance?.EndPeace();
        Stage.Current.Preferences.Flush();
        if (Instance is not { } app) return;
        // IsFirstSession and FirstRunTime read this field and not the preferences, so it has to
        // move as well.
        app.firstRunTime = first;
        app.appOpenTime = app.appOpenTime.AddHours(-hours);
    }

    public static void SubPrefsDateHours(string key, double hours)
    {
        // Without this check, a date would be written for something that hasn't happened yet.
        if (!Stage.Current.Preferences.Has(key)) return;
        GameUtils.SetPrefsDate(key, GameUtils.GetPrefsDate(key, Stage.Current.Clock.Now).AddHours(-hours));
    }
}
