/*
 * Decides whether a daily reward is due, shows it, and pays it out once. ShowIfNeeded asks IsDue
 * and opens the panel; OnClaim stores the date and the count and hands over the reward; Celebrate
 * then plays the show, may put an ad in between, and hides the panel. The date of the last claim,
 * the number of claims and the number of early checks live in the preferences, so they outlast a
 * restart. A missed day doesn't set the count back.
 */
using System.Globalization;
using Wubbix.Ads;
using Wubbix.Pet;
using static Wubbix.Collections.DailyRewardItem;

namespace Wubbix.Collections;

/// <summary>Something for everyone who comes back on another day.</summary>
public sealed partial class DailyRewardPanel : Panel
{
    private const string LAST_DAILY_REWARD_KEY = "LAST_DAILY_REWARD_KEY", TIMES_KEY = "DailyRewardTimes", CHECKS_KEY = "DailyRewardChecksD1";

    /// <summary>A new player's days count from the first run.</summary>
    private const int CountsFromFirstRun = 2;

    private const float CoinFlight = 1.1f;

    private bool collecting;

    public static int DailyRewardMode => FirebaseHelper.GetInt("DailyRewardMode", 1);

    /// <summary>Today's cell; none before the reward has been shown.</summary>
    public DailyRewardItem? LastReward { get; private set; }

    private static int Times
    {
        get => Stage.Current.Preferences.GetInt(TIMES_KEY);
        set => Stage.Current.Preferences.SetInt(TIMES_KEY, value);
    }

    /// <summary>True when there was a reward to show.</summary>
    public bool ShowIfNeeded()
    {
        // The order matters: IsDue may use up one of a new player's counted checks, so it is asked
        // only when the panel could otherwise open, and the limelight is taken last, when nothing
        // else can refuse.
        if (IsLive || DailyRewardMode == 0 || !UserData.OnBoardingDone || !IsDue(out bool isNewPlayer) || !Limelight.TryTake()) return false;
        GamesMenu.Instance?.Hide();
        FoodStore.Instance?.Hide();
        CoinsPanel.Instance?.Show();
        collecting = false;
        claimButton.Active = Node.Active = true;
        Greet(isNewPlayer);
        ShowCells(DailyRewardAmounts.Adjust(FirebaseHelper.GetInts("DailyRewardAmountsV2", "50,50,100,100,200,300,-1")));
        PetMouth.Instance?.RefreshVisibility();
        return true;
    }

    public override void Hide()
    {
        base.Hide();
        PetMouth.Instance?.RefreshVisibility();
        DailyMissionsManager.Instance?.Init();
    }

    public void OnClaim()
    {
        if (collecting || LastReward is not { } reward) return;
        // Set before anything is paid, so a second tap during the celebration does nothing.
        // ShowIfNeeded clears it for the next reward.
        collecting = true;
        claimButton.Active = false;
        VibrationManager.PlayHaptic(HapticType.Success);
        // Date and count are written before the celebration starts, so leaving halfway through it
        // doesn't make the same reward due again.
        GameUtils.SetPrefsDate(LAST_DAILY_REWARD_KEY, Clock.Now);
        Times++;
        AppManager.AnalyticsEvent("DailyReward", new()
        {
            ["count"] = Times.ToString(CultureInfo.InvariantCulture), ["type"] = reward.Type.ToString(), ["amount"] = reward.Amount.ToString(CultureInfo.InvariantCulture),
        });
        if (reward.Type == RewardType.Coins) UserData.Instance.AddCoins(reward.Amount, "other", showAnimation: true);
        else GrandReward.Keep(reward.Type);
        Run(Celebrate(reward));
    }

    /// <summary>True on another day than that of the last reward.</summary>
    private static bool IsDue(out bool isNewPlayer)
    {
        isNewPlayer = false;
        var clock = Stage.Current.Clock;
        var (now, first) = (clock.Now, clock.ToLocal(AppManager.FirstRunTime));
        var last = GameUtils.GetPastDate(LAST_DAILY_REWARD_KEY, now.AddDays(-1));
        // A last date before the first run marks a player who is still new. Say the first run was
        // today and last is yesterday: in mode 2 the days count from today, so nothing is due
        // until tomorrow; in other modes the reward comes today, once IsTooEarly lets it through.
        if (last < first)
        {
            if (DailyRewardMode == CountsFromFirstRun) last = first;
            else if (IsTooEarly()) return false;
            else isNewPlayer = true;
        }
        // Calendar days count, not hours: claimed at 23:59, the next reward is due at 00:01.
        return (now.Date - last.Date).TotalDays >= 1;
    }

    /// <summary>A new player gets to know the game first.</summary>
    private static bool IsTooEarly()
    {
        // Each call counts as a check, even when the answer is no. With a delay of 4, checks 1 to
        // 4 are too early and the fifth passes.
        var stored = Stage.Current.Preferences;
        int checks = stored.GetInt(CHECKS_KEY) + 1;
        stored.SetInt(CHECKS_KEY, checks);
        return FirebaseHelper.GetInt("DailyRewardDelayD1", 4) >= checks;
    }

    /// <summary>
    /// Only the show: OnClaim has already handed the reward over.
    /// </summary>
    private IEnumerator<Wait> Celebrate(DailyRewardItem reward)
    {
        paperBits.Play();
        if (reward.Type == RewardType.Coins)
        {
            CoinsPanel.Instance?.OneCoinFly(reward.CoinIconPos);
            reward.Tick();
            yield return Wait.Seconds(CoinFlight);
            // Times includes the claim just made, so with a delay of 1 the first claim goes
            // without an ad and the second may bring one.
            if (Times > FirebaseHelper.GetInt("AdDailyRewardDelay", 1)) AdManager.TryShowAd(AdFlow.DailyReward, Hide);
            else Hide();
            yield break;
        }
        reward.Tick();
        yield return Wait.Seconds(UntilLeave);
        // The panel hides before the prize opens, so the two don't compete for the screen.
        AdManager.TryShowAd(AdFlow.DailyReward, () =>
        {
            Hide();
            GrandReward.Open(reward.Type);
        });
    }
}
