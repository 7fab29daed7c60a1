namespace Wubbix.Services;

/// <summary>
/// Asks for the player's age and consent before anything leaves the game. As long as nothing can leave it, there is nothing to ask:
/// the gate is never required, and a player without a stored age counts as grown up.
/// </summary>
public sealed partial class GateManager : Component
{
    private const string BirthYearKey = "BirthYear";

    /// <summary>The remote setting's default: no year that can be chosen makes a player grown up.</summary>
    private const int DefaultSeniorAge = 999;

    private static Preferences Stored => Stage.Current.Preferences;

    public static bool IsGateRequired() => false;

    /// <summary>Calls back when the player has answered; at once when there is nothing to ask.</summary>
    public static void ShowIfNeeded(Action onComplete) => onComplete();

    public static void Hide() { }

    /// <summary>Ends when a consent that has run out has been renewed.</summary>
    public static IEnumerator<Wait> WaitForGDPRReconsent()
    {
        yield break;
    }

    public static bool IsAgeDetermined() => Stored.Has(BirthYearKey);
    public static bool IsChild() => !IsSenior();
    public static bool IsCoppaChild() => IsChild() && FirebaseHelper.GetInt("CoppaChild", 1) == 1;
    public static bool ReadyForAnalytics() => Stored.Has("GateApproved");

    public static bool IsSenior()
    {
        int seniorAge = FirebaseHelper.GetInt("SeniorAge", DefaultSeniorAge);
        return !IsAgeDetermined() || Stored.GetInt(BirthYearKey) < Stage.Current.Clock.Now.Year - (seniorAge < 0 ? DefaultSeniorAge : seniorAge);
    }
}
