namespace Wubbix.Services;

/// <summary>How old the player is, and what may be done with that.</summary>
public sealed partial class GateManager
{
    private const string BIRTH_YEAR_KEY = "BirthYear", APPROVED_KEY = "GateApproved", PARAMS_KEY = "GateApprovedParams", GDPR_KEY = "GDPRApproved";

    /// <summary>As a setting, it makes a child of everyone who tells their age.</summary>
    private const int NeverSenior = 999;

    /// <summary>Clocks that are behind this year are wrong.</summary>
    private const int EarliestYear = 2020;

    /// <summary>Whoever was never asked counts as grown up.</summary>
    private const bool IsSeniorWhenNoAgeGate = true;

    private sealed class Cache
    {
        public int? SeniorAge;
    }

    private static Preferences Stored => Stage.Current.Preferences;

    public static int GetCurrentYear() => Math.Max(EarliestYear, Stage.Current.Clock.Now.Year);

    /// <summary>From the first configuration of a run on, it stays the same until the game is closed.</summary>
    public static int GetSeniorAge()
    {
        var cache = Stage.Current.One<Cache>();
        if (cache.SeniorAge is { } known) return known;
        int age = FirebaseHelper.GetInt("SeniorAge", NeverSenior);
        if (age < 0) age = NeverSenior;
        if (FirebaseHelper.IsRemoteConfigReady) cache.SeniorAge = age;
        return age;
    }

    public static int GetYoungestSeniorYear() => GetCurrentYear() - GetSeniorAge() - 1;

    /// <param name="birthYear">None, or less than 0, for who was never asked.</param>
    public static bool IsSenior(int? birthYear) => birthYear is { } year and >= 0 ? year <= GetYoungestSeniorYear() : IsSeniorWhenNoAgeGate;

    public static bool IsSenior() => IsSenior(IsAgeDetermined() ? Stored.GetInt(BIRTH_YEAR_KEY) : null);
    public static bool IsChild() => !IsSenior();

    /// <summary>A child under the laws that protect children's data.</summary>
    public static bool IsCoppaChild() => IsChild() && FirebaseHelper.GetInt("CoppaChild", 1) == 1;

    public static bool IsReady() => Instance is not null;
    public static bool IsAgeDetermined() => Stored.Has(BIRTH_YEAR_KEY);
    public static bool IsApprovedByUser() => Stored.Has(APPROVED_KEY);
    public static bool ReadyForAnalytics() => IsApprovedByUser();
    public static bool IsGateRequired() => DEBUG_GATE_PANEL != GateMode.None || !IsApprovedByUser();

    /// <summary>The gate comes at this start; also to players whom an earlier version let in without asking their age.</summary>
    public static bool HasQuestions() => IsGateRequired() || (IsAgeGateRequired(GetGateMode()) && !IsAgeDetermined());
    public static bool IsGDPRPersonalizationApproved() => Stored.GetInt(GDPR_KEY) == 1;

    /// <summary>Records one decision about ads that are picked for the player.</summary>
    /// <param name="updateConsentManager">The ad networks are told, too; a consent client does that by itself.</param>
    /// <param name="wasPanelShown">The player has decided, and not the game.</param>
    public static void SetGDPRPersonalizationApproved(bool isApproved, bool updateConsentManager, bool wasPanelShown)
    {
        AppManager.AnalyticsEvent(!wasPanelShown ? "GDPRGateSkipped" : isApproved ? "GDPRGateApproved" : "GDPRGateRejected");
        Stored.SetInt(GDPR_KEY, isApproved ? 1 : 0);
        if (updateConsentManager) ConsentManager.SetConsent(isApproved);
        SignalBus.Instance.Fire<PrivacyAnsweredSignal>();
    }
}
