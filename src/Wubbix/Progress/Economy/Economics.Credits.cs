/*
 * Keeps the balance in the preferences and changes it through AddCredits, which stores the new
 * sum, reports it to analytics and, if asked, shows it on the panel. The award methods feed it
 * amounts that remote configuration can tune. RewardCredits sets the balance directly, so it
 * neither reports nor redraws.
 */
namespace Wubbix.Progress;

/// <summary>The credits that the player has.</summary>
public sealed partial class Economics
{
    public const string INITED_KEY = "IsCoinCountInited";

    private const string CREDITS_KEY = "credits";
    private const int INITIAL_CREDITS_DEFAULT = 800;

    public int Credits
    {
        // Capped on reading as well as on writing, so a stored sum above MostCoins still reads as
        // MostCoins.
        get => Math.Min(Stored.GetInt(CREDITS_KEY), UserData.MostCoins);
        set
        {
            if (value < 0) AppManager.LogException("NegativeCredits: " + value);
            Stored.SetInt(CREDITS_KEY, Math.Min(value, UserData.MostCoins));
            UserData.SetDirty();
        }
    }

    /// <param name="type">What for, for analytics.</param>
    public void AddCredits(int count, string type, bool showAnimation)
    {
        Credits += count;
        if (count != 0) Report(count, type);
        if (!showAnimation) return;
        ShowBalance(skipAnimation: false);
        if (count != 0 && InfoPanel is { Node.ActiveInScene: true } panel) panel.Animator.Fire(CreditsPanel.POP);
    }

    /// <summary>Gives a new player the first credits, when the first slime is done.</summary>
    public void InitUserCoins()
    {
        if (Stored.GetInt(INITED_KEY) == 1) return;
        int first = FirebaseHelper.GetInt("InitialCredits", INITIAL_CREDITS_DEFAULT);
        // A player with 900 gets nothing from a first sum of 800, and the key stays unset, so a
        // later call checks again. With exactly 800 the award is still paid.
        if (first < Credits) return;
        Stored.SetInt(INITED_KEY, 1);
        AddCredits(first, "init", showAnimation: false);
    }

    public void GuessCreditAward() => AddCredits(CreditsGuess, "guess", showAnimation: false);
    public void CreateCreditAward() => AddCredits(CreditsCreate, "create", showAnimation: false);
    public void GiftReceiveCreditAward() => AddCredits(CreditsGiftReceive, "giftReceive", showAnimation: false);

    /// <summary>For testers: rich, but not over and over.</summary>
    public void RewardCredits()
    {
        if (Credits is < 5_000_000 or > 10_000_000) Credits = 5_000_000;
    }

    public void SkipCreditAnimation() => ShowBalance(skipAnimation: true);

    private void ShowBalance(bool skipAnimation) => InfoPanel?.CreditText.Set(Credits, skipAnimation);
}
