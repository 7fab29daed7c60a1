/*
 * Decides when a chest is due and leads the player from opening it to taking the credits.
 * ShowIfNeeded checks and shows the closed chest, Open pays and stores the time, OpenAfterDelay
 * shows the sum, and Claim closes the panel. If the player takes the video, ShowSecondChest runs
 * ShowIfNeeded and Open once more with isDouble set, while totalCoinsCount carries the first sum
 * along. The credits are booked in Open; claiming only lets coins fly for them.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>A chest with credits, once a day. A video may double them.</summary>
public sealed partial class CoinsRewardPanel : MustInit.Item
{
    private const string REWARD_TIMES_KEY = "CoinsRewardTimes", LAST_REWARD_KEY = "LastCoinsReward";

    /// <summary>
    /// The first is what the current chest holds, the second what the round has paid so far.
    /// </summary>
    private int coinsCount, totalCoinsCount;
    private bool isDouble;
    private Action? onClose;

    /// <summary>None before the main scene is there.</summary>
    public static CoinsRewardPanel? Instance => Stage.Current.Scenes.Get<CoinsRewardPanel>();

    /// <summary>How many rewards have been opened; a doubled one counts once.</summary>
    public static int RewardTimes
    {
        get => Stage.Current.Preferences.GetInt(REWARD_TIMES_KEY);
        private set => Stage.Current.Preferences.SetInt(REWARD_TIMES_KEY, value);
    }

    /// <summary>
    /// Whoever watched a video for the second chest gets no further ad on claiming.
    /// </summary>
    public bool IsClaimAdRequired() => !isDouble;

    /// <param name="isDouble">The player has watched the video for a second chest.</param>
    /// <param name="onClose">Called when the credits have been taken.</param>
    /// <returns>False when nothing is due.</returns>
    public bool ShowIfNeeded(bool isDouble, Action? onClose)
    {
        (this.isDouble, this.onClose) = (isDouble, onClose);
        bool isDue = RewardTimes == 0 ? PrepareWelcome() : PrepareDaily();
        if (isDue) ShowClosedChest();
        return isDue;
    }

    public void Open()
    {
        // Paid before the chest is seen open, so leaving without a claim costs the player nothing.
        // No animation, as the counter catches up when the coins land.
        Economics.Instance.AddCredits(coinsCount, "daily", showAnimation: false);
        GameUtils.SetPrefsDate(LAST_REWARD_KEY, Clock.Now);
        // Sent before RewardTimes rises, so the first chest reports 0.
        AppManager.AnalyticsEvent("DailyCoins", new() { ["coinsCount"] = coinsCount, ["rewardCount"] = RewardTimes });
        // The last condition keeps the offer away from the welcome chest.
        bool allowsDouble = !isDouble && !IAPManager.NoAds && FirebaseHelper.GetBool("DailyCoinsAllowDouble", false) && RewardTimes > 0;
        openButton.Active = false;
        float longestWait = FirebaseHelper.GetFloat("GachaOpenMaxDelay", 7);
        // A limit below .1 s skips the waiting step, yet the offer can still appear if a video is
        // available.
        if (allowsDouble && longestWait >= .1f) Run(WaitForAds(longestWait));
        else OpenAfterDelay(allowsDouble);
    }

    public void Claim()
    {
        if (IsClaimAdRequired()) FlowManager.SimpleAdShow(AdFlow.DailyCoinsClaim, FinishClaim);
        else FinishClaim();
    }

    public void SkipDouble()
    {
        Claim();
        AppManager.AnalyticsEvent("DoubleDailyCoinsSkip");
    }

    public void TakeDouble()
    {
        FlowManager.SimpleRVShow(AdFlow.DoubleDailyCoins, ShowSecondChest, OfferWhatIsLeft, OfferWhatIsLeft);
        AppManager.AnalyticsEvent("DoubleDailyCoins", sendCountEvent: true);
    }

    private bool PrepareWelcome()
    {
        coinsCount = FirebaseHelper.GetInt("DailyCoinsCountFirst", 0);
        if (coinsCount > 0) return true;
        // Without a welcome chest the player is topped up to the price of one gacha: at a price of
        // 100 and 30 credits, 70 are added; with enough credits, none.
        int missing = Economics.Instance.GetGachaPrice() - Economics.Instance.Credits;
        if (missing > 0) Economics.Instance.AddCredits(missing, "other", showAnimation: true);
        GameUtils.SetPrefsDate(LAST_REWARD_KEY, Clock.Now);
        // Counts as an opened reward, so the next check takes the daily path.
        RewardTimes = 1;
        return false;
    }

    private bool PrepareDaily()
    {
        coinsCount = FirebaseHelper.GetInt("DailyCoinsCount", 1000);
        if (coinsCount <= 0)
        {
            Log.Error("Invalid DailyCoinsCount");
            return false;
        }
        // Must come before the time checks, which would refuse the second chest because Open has
        // just stored the current time.
        if (isDouble) return true;
        var now = Clock.Now;
        var last = GameUtils.GetPastDate(LAST_REWARD_KEY, now);
        // Compares calendar days, so 23:50 and 00:10 already differ by one. The delay in minutes
        // below still holds such a pair apart. After the first reward the delay alone counts, and
        // the next may come on the same day.
        bool isNewDay = (now.Date - last.Date).TotalDays >= 1;
        return (now - last).TotalMinutes >= FirebaseHelper.GetInt("FirstDailyCoinsMinuteDelay", 60) && (RewardTimes == 1 || isNewDay);
    }

    /// <summary>The doubling is only offered once there is a video for it.</summary>
    private IEnumerator<Wait> WaitForAds(float longest)
    {
        ShowWaiting(true);
        yield return Wait.For(AdPatience.Wait(loadSlider, longest, AreAdsDecided));
        ShowWaiting(false);
        OpenAfterDelay(allowsDouble: true);
    }

    private static bool AreAdsDecided() => AdManager.IsStandardAdLoaded(AdType.Rewarded);

    private void OpenAfterDelay(bool allowsDouble)
    {
        // A second chest adds to the total and isn't counted: 1000 and 1000 show 2000, with
        // RewardTimes raised once.
        if (!isDouble)
        {
            totalCoinsCount = 0;
            RewardTimes++;
        }
        totalCoinsCount += coinsCount;
        // Availability is asked again, since the wait may have ended without a video.
        ShowOpenChest(totalCoinsCount, allowsDouble && AdManager.IsAvailable(AdFlow.DoubleDailyCoins));
    }

    private void FinishClaim()
    {
        if (totalCoinsCount > 0)
        {
            AudioManager.Instance.Play("BuyDIYElement");
            // The coins start from the button that is showing, which must be found out before the
            // panel is hidden.
            CoinCollector.Instance?.Fly(claimButton.ActiveInScene ? claimButton : noThanksButton, totalCoinsCount);
        }
        totalCoinsCount = 0;
        Hide();
        // Cleared before the call, so a callback that opens the panel again doesn't lose the new
        // one it passes.
        var close = onClose;
        onClose = null;
        close?.Invoke();
    }

    private void ShowSecondChest()
    {
        Hide();
        // The first round's onClose hasn't been called yet; it is handed on, as ShowIfNeeded
        // overwrites the field.
        ShowIfNeeded(isDouble: true, onClose);
    }

    /// <summary>The video was left early, or there was none.</summary>
    private void OfferWhatIsLeft()
    {
        // While a video is still available the offer stays up for another try.
        if (!AdManager.IsAvailable(AdFlow.DoubleDailyCoins)) ShowButtons(canDouble: false);
    }

    private void Hide() => Get<PopupFrame>()!.Close();
}
