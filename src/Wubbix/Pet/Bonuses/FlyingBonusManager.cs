/*
 * Keeps one timetable for the chest and the wheel. Each Refresh settles whether an offer is valid,
 * passes that to the bonuses, and then shows or hides them by what they answer. offerValid lives
 * on between calls, while LastShow is kept in the prefs. Init has to run before a tap can withdraw
 * the offer.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>Decides when a bonus flies by, and which.</summary>
public sealed class FlyingBonusManager(FlyingChest flyingChest, FlyingLuckyWheel flyingLuckyWheel) : Component
{
    private const string LAST_SHOW_KEY = "LastFlyingChestShowTime";

    // Remote values below this switch the offers off, and leave one that runs alone.
    private const float SwitchedOff = -.5f;

    private bool offerValid, debugShow;

    public bool IsBonusShown => flyingChest.IsActive || flyingLuckyWheel.IsActive;

    private DateTime LastShow
    {
        get => GameUtils.GetPastDate(LAST_SHOW_KEY, Clock.UtcNow.AddDays(-999));
        set
        {
            GameUtils.SetPrefsDate(LAST_SHOW_KEY, value);
            UserData.SetDirty();
        }
    }

    public void Init()
    {
        flyingChest.OnPressed += OnBonusPressed;
        flyingLuckyWheel.OnPressed += OnBonusPressed;
    }

    public void Hide()
    {
        flyingChest.Hide();
        flyingLuckyWheel.Hide();
    }

    /// <summary>
    /// LastShow stays, so the pause is counted from when the offer began, not from the tap.
    /// </summary>
    public void OnBonusPressed() => offerValid = debugShow = false;

    /// <summary>For testers.</summary>
    public void DebugShow(AdFlow flowType)
    {
        offerValid = debugShow = true;
        if (flowType == AdFlow.FlyingLuckyWheel) flyingLuckyWheel.Show();
        if (flowType == AdFlow.FlyingChest) flyingChest.Show();
    }

    public void Refresh()
    {
        // A tester's offer skips the checks until it is tapped.
        if (!debugShow) CheckIfValid();
        flyingChest.Refresh(offerValid);
        if (!LuckyWheelManager.Instance.IsEnabled)
        {
            if (flyingChest.CanShow) flyingChest.Show();
        }
        else
        {
            flyingLuckyWheel.Refresh(offerValid);
            // One that is already flying can't show, so a second doesn't join it; nor does either
            // come if only one has a film.
            if (flyingChest.CanShow && flyingLuckyWheel.CanShow) ShowOneOfBoth();
            if (flyingLuckyWheel.CanHide) flyingLuckyWheel.Hide();
        }
        if (flyingChest.CanHide) flyingChest.Hide();
    }

    private void ShowOneOfBoth()
    {
        if (Stage.Random.Next(100) < LuckyWheelManager.Instance.FlyingChestProbability) flyingLuckyWheel.Show();
        else flyingChest.Show();
    }

    private void CheckIfValid()
    {
        var now = Clock.UtcNow;
        if (IAPManager.NoAds || !(UserData.OnBoardingDone || UserData.ExtraOnboardingDone) || BlenderEngine.Instance is { IsActive: true } || PetFace.Instance is { IsInLove: true })
        {
            offerValid = false;
            return;
        }
        if (!HasPassed(FirebaseHelper.GetFloat("FlyingChestFirstInitHours", .3f), (now - AppManager.FirstRunTime).TotalHours)) return;
        if (!HasPassed(FirebaseHelper.GetFloat("FlyingChestInitMinutes", 5), (now - AppManager.AppOpenTime).TotalMinutes)) return;
        CheckTimetable(now);
    }

    /// <summary>Before the time has come nothing is offered.</summary>
    private bool HasPassed(float wait, double passed)
    {
        // A wait of -1 stops here with offerValid as it was, so a running offer isn't ended; a
        // wait of 0 is met at once.
        if (wait < SwitchedOff) return false;
        if (passed >= wait) return true;
        offerValid = false;
        return false;
    }

    private void CheckTimetable(DateTime now)
    {
        // With the defaults an offer that begins at 12:00 holds until 12:02, and the next can
        // begin after 12:32. The time runs from when the offer becomes valid, whether or not a
        // bonus could be shown.
        var end = LastShow.AddMinutes(FirebaseHelper.GetFloat("FlyingChestDurationMinutes", 2));
        if (offerValid) offerValid = now <= end;
        else if (now > end.AddHours(FirebaseHelper.GetFloat("FlyingChestIntervalHours", .5f))) (offerValid, LastShow) = (true, now);
    }
}
