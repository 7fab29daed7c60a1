/*
 * Keeps a stock of cuddles that shrinks with use and refills with time. InitCounters loads it
 * before anything else needs it; TryUseLove refills it and only starts the cuddle, while
 * FinishedLoveAnimSuccessfully takes one off, so a cuddle that is broken off costs nothing. Count
 * and time are saved together, as the refill is reckoned from both.
 */
namespace Wubbix.Pet;

/// <summary>The pet can be cuddled a few times; then it needs a while until it wants to be cuddled again.</summary>
public sealed partial class SleepRoomMenu
{
    private const string LOVE_USES_LEFT_KEY = "LoveUsesLeft", LOVE_USE_TIME_KEY = "LoveLastUseTime";

    private int _loveUsesLeft;
    private DateTime _lastUseTime;

    private static int LoveTrialCount => FirebaseHelper.GetInt("LoveTrialCount", 2);

    /// <summary>Minutes</summary>
    private static float LoveInterval => FirebaseHelper.GetFloat("LoveInterval", 60);

    public void TryUseLove()
    {
        if (PetStatus.Sleeping || PetFace.Instance is not { IsInLove: false } face) return;
        if (face.IsSick || DirtManager.Instance is { HasPoop: true })
        {
            BottomMenu.Instance?.WashCTA();
            return;
        }
        RegenerateUses();
        if (_loveUsesLeft > 0) face.SetPimboInLove();
        else InAppMessage.Show($"Try again in {(int)TimeLeftForNextUse()} minutes.");
    }

    /// <summary>The pet has had its cuddle.</summary>
    public void FinishedLoveAnimSuccessfully()
    {
        _loveUsesLeft = Math.Max(0, _loveUsesLeft - 1);
        // Restarts the wait even if cuddles are left: a second one 50 minutes after the first
        // begins the full interval again.
        _lastUseTime = Clock.Now;
        SaveUses();
        BottomMenu.Instance?.AddWakefulness(FirebaseHelper.GetFloat("LoveSleepFill", .1f));
    }

    /// <summary>Minutes</summary>
    public float TimeLeftForNextUse() => Math.Max(0, LoveInterval - (float)(Clock.Now - _lastUseTime).TotalMinutes);

    private void InitCounters()
    {
        bool isKnown = Stage.Preferences.Has(LOVE_USES_LEFT_KEY);
        _loveUsesLeft = Stage.Preferences.GetInt(LOVE_USES_LEFT_KEY, LoveTrialCount);
        _lastUseTime = isKnown ? ReadLastUse() : Clock.Now;
        if (!isKnown) SaveUses();
        RegenerateUses();
    }

    private void RegenerateUses()
    {
        if (_loveUsesLeft >= LoveTrialCount) return;
        _lastUseTime = ReadLastUse();
        // With an interval of 60, 150 minutes give 2 uses. The time then moves on by 120 minutes,
        // so the other 30 still count towards the next one. The upper bound keeps an interval of 0
        // from yielding infinity.
        double uses = Math.Min(Math.Floor((Clock.Now - _lastUseTime).TotalMinutes / LoveInterval), int.MaxValue);
        // Written as a negation so that NaN, from 0 / 0, leaves here too.
        if (!(uses > 0)) return;
        _lastUseTime = _lastUseTime.AddMinutes(uses * LoveInterval);
        _loveUsesLeft = (int)Math.Min(_loveUsesLeft + uses, LoveTrialCount);
        SaveUses();
    }

    private static DateTime ReadLastUse() => GameUtils.GetPastDate(LOVE_USE_TIME_KEY, DateTime.MinValue);

    private void SaveUses()
    {
        Stage.Preferences.SetInt(LOVE_USES_LEFT_KEY, _loveUsesLeft);
        GameUtils.SetPrefsDate(LOVE_USE_TIME_KEY, _lastUseTime);
    }
}
