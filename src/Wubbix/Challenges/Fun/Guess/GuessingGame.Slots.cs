using System.Globalization;
using Wubbix.Ads;

namespace Wubbix.Challenges;

/// <summary>How often the player may guess. Only one mode counts.</summary>
public sealed partial class GuessingGame
{
    private const int MAX_AVAILABLE_GUESSES = 1, GUESS_MINUTES = 20;
    private const string LAST_GUESS_KEY = "LastChallengeTime";

    private static readonly TimeSpan Slot = TimeSpan.FromMinutes(GUESS_MINUTES);

    private GuessMode? guessMode;

    public GuessMode GuessMode => guessMode ??= (GuessMode)FirebaseHelper.GetInt("GuessMode", (int)GuessMode.Interstitial);

    /// <summary>Whoever has used up the guess of this slot gets another one for a film, or is told when the next comes.</summary>
    public void Play()
    {
        if (GetAvailableGuessCount() > 0) Init();
        else if (!AdManager.ShowIfAvailable(AdFlow.Guess, PlayOnceMore, onError: TellNextGuess, onSkip: TellNextGuess)) TellNextGuess();
    }

    public int GetAvailableGuessCount() => GuessMode == GuessMode.Rewarded
        ? (int)Math.Clamp((Clock.UtcNow - LastGuessTime) / Slot, 0, MAX_AVAILABLE_GUESSES) : MAX_AVAILABLE_GUESSES;

    public int GetSecondsToNextGuess() => GuessMode == GuessMode.Rewarded
        ? (int)Math.Clamp((LastGuessTime + Slot - Clock.UtcNow).TotalSeconds, 0, Slot.TotalSeconds) : 0;

    /// <summary>Gives one guess back.</summary>
    public void CreditGuess()
    {
        if (GuessMode == GuessMode.Rewarded) LastGuessTime -= Slot;
    }

    /// <summary>Begins a new slot now, or after the one that still runs.</summary>
    internal void ChargeGuess()
    {
        if (GuessMode != GuessMode.Rewarded) return;
        var latestFree = Clock.UtcNow - Slot;
        LastGuessTime = (LastGuessTime > latestFree ? LastGuessTime : latestFree) + Slot;
    }

    private void PlayOnceMore()
    {
        CreditGuess();
        Init();
    }

    private void TellNextGuess() =>
        InAppMessage.Show("Next color in " + TimeSpan.FromSeconds(GetSecondsToNextGuess()).ToString(@"mm\:ss", CultureInfo.InvariantCulture));

    /// <summary>When the slot of the last guess began.</summary>
    private DateTime LastGuessTime
    {
        get => GameUtils.GetPastDate(LAST_GUESS_KEY, Clock.UtcNow.AddDays(-1), ahead: Slot);
        set => GameUtils.SetPrefsDate(LAST_GUESS_KEY, value);
    }
}
