using Wubbix.Services;

namespace Wubbix.Minigames;

/// <summary>The hits that the player has left. All come back an hour after the last refill; a video brings them at once.</summary>
public sealed class MoleHammer
{
    public const string MOLE_HITS_KEY = "MOLE_HITS_KEY";

    private const string LAST_GET_HITS_KEY = "LAST_GET_HITS_TIME", LAST_RV_FOR_HITS_KEY = "LAST_RV_FOR_HITS_TIME", MORE_HITS_KEY = "MORE_HITS_USED_TIMES";

    private static readonly TimeSpan Refill = TimeSpan.FromHours(1);

    public static MoleHammer Instance => Stage.Current.One<MoleHammer>();

    public static int MaxHits => Math.Max(1, FirebaseHelper.GetInt("HitTheMoleHits", 20));

    public int HammerHitsLeft
    {
        get => Preferences.GetInt(MOLE_HITS_KEY, MaxHits);
        private set => Preferences.SetInt(MOLE_HITS_KEY, Math.Max(0, value));
    }

    /// <summary>Less than nothing once the hour is over.</summary>
    public TimeSpan UntilRefill => LastAddHitsTime + Refill - Now;

    /// <summary>A video brings more, but not so often, and not to those who never see videos.</summary>
    public bool HideMoreHitsButton => IAPManager.NoAds || TimesWathcedRvForHits >= FirebaseHelper.GetInt("HTMMoreHitsTimes", 3);

    private static DateTime LastAddHitsTime => GameUtils.GetPastDate(LAST_GET_HITS_KEY, default);

    /// <summary>Since the last refill.</summary>
    private static int TimesWathcedRvForHits
    {
        get => Preferences.GetInt(MORE_HITS_KEY);
        set => Preferences.SetInt(MORE_HITS_KEY, value);
    }

    private static DateTime Now => Stage.Current.Clock.Now;
    private static Preferences Preferences => Stage.Current.Preferences;

    /// <summary>Uses one.</summary>
    public void Hit() => HammerHitsLeft--;

    /// <summary>Fills the hammer when its hour has come.</summary>
    public bool RefreshHits()
    {
        if (UntilRefill > TimeSpan.Zero) return false;
        AddHits(MaxHits, watchedRV: false);
        return true;
    }

    /// <param name="watchedRV">For a video; otherwise a new hour begins.</param>
    public void AddHits(int amount, bool watchedRV)
    {
        if (watchedRV) UpdateLastWatchedRVTime();
        else UpdateLastAddHitsTime();
        IncreaseHits(amount);
    }

    private void IncreaseHits(int amount) => HammerHitsLeft = Math.Min(HammerHitsLeft + amount, MaxHits);

    private static void UpdateLastWatchedRVTime()
    {
        GameUtils.SetPrefsDate(LAST_RV_FOR_HITS_KEY, Now);
        TimesWathcedRvForHits++;
    }

    private static void UpdateLastAddHitsTime()
    {
        GameUtils.SetPrefsDate(LAST_GET_HITS_KEY, Now);
        TimesWathcedRvForHits = 0;
    }
}
