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
        get => Math.Min(Preferences.GetInt(MOLE_HITS_KEY, MaxHits), MaxHits);
        private set => Preferences.SetInt(MOLE_HITS_KEY, Math.Clamp(value, 0, MaxHits));
    }

    /// <summary>Less than nothing once the hour is over.</summary>
    public TimeSpan UntilRefill => LastAddHitsTime + Refill - Stage.Current.Clock.Now;

    /// <summary>A video can bring more. Not so often, and not to those who never see videos.</summary>
    public bool CanGetMore => !Services.IAPManager.NoAds && Preferences.GetInt(MORE_HITS_KEY) < FirebaseHelper.GetInt("HTMMoreHitsTimes", 3);

    private static DateTime LastAddHitsTime => GameUtils.GetPastDate(LAST_GET_HITS_KEY, default);

    private static Preferences Preferences => Stage.Current.Preferences;

    public void Use() => HammerHitsLeft--;

    /// <summary>Fills the hammer when its hour has come.</summary>
    public bool RefreshHits()
    {
        if (UntilRefill > TimeSpan.Zero) return false;
        HammerHitsLeft = MaxHits;
        GameUtils.SetPrefsDate(LAST_GET_HITS_KEY, Stage.Current.Clock.Now);
        Preferences.SetInt(MORE_HITS_KEY, 0);
        return true;
    }

    /// <summary>The player has watched a video for it.</summary>
    public void FillForVideo()
    {
        HammerHitsLeft = MaxHits;
        GameUtils.SetPrefsDate(LAST_RV_FOR_HITS_KEY, Stage.Current.Clock.Now);
        Preferences.SetInt(MORE_HITS_KEY, Preferences.GetInt(MORE_HITS_KEY) + 1);
    }
}
