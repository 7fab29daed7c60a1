/*
 * Runs a card game that gives one present a day during a season. ShowIfNeeded checks whether a
 * present is due and MakeRewards draws and deals; OnSelectReward fixes the pick, and then OnClaim
 * gives it, or TakeAnother leads over a video to a second deal. Two stored dates carry this over a
 * restart: the day of the last present and the day of a video whose new cards haven't been taken.
 * Within a deal, selectedReward allows one pick, collecting stops further presses, and isPaid
 * keeps coins from being paid twice.
 */
using System.Globalization;
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;
using static Wubbix.Collections.DailyRewardItem;

namespace Wubbix.Collections;

/// <summary>A game of cards for the time of the year: the player picks one, and sees what the others had.</summary>
public sealed partial class SeasonRewardPanel : Panel
{
    private const string LAST_SEASON_REWARD_KEY = "LAST_SEASON_REWARD_KEY", CHECKS_KEY = "SeasonRewardChecksD1";

    /// <summary>The day of a video for new cards, until one of them is taken.</summary>
    private const string NEW_CARDS_KEY = "SeasonRewardNewCards";

    private const int MostAssets = 3;
    private const float CoinFlight = 1.1f;

    private SeasonRewardItem? selectedReward;
    private int count;
    private bool collecting, isPaid;
    private DateTime claimBefore;

    public static int SeasonRewardMode => FirebaseHelper.GetInt("SeasonRewardMode", 1);

    /// <summary>True when there was a present to choose.</summary>
    public bool ShowIfNeeded()
    {
        // The order matters. IsDue may count a check for a new player, so it is asked only within
        // a season, and Limelight.TryTake comes last because it takes something that a later
        // refusal would have to give back.
        if (IsLive || SeasonRewardMode == 0 || !UserData.OnBoardingDone || !IsSeason(out var end) || !IsDue() || !Limelight.TryTake()) return false;
        CoinsPanel.Instance?.Show();
        ShowLook(SeasonLook.Load(FirebaseHelper.GetString("SeasonRewardType", "school")));
        // The end is the midnight after the last day and the fraction is cut off: at noon on the
        // last day this shows 0, a day earlier 1.
        datesText.Text = $"Days left: {(int)(end - Clock.Now).TotalDays}";
        Node.Active = true;
        // Cards from a video that are still waiting count as the second deal: MakeRewards makes it
        // 2, and MayTakeAnother offers no more.
        count = Stage.Preferences.Has(NEW_CARDS_KEY) ? 1 : 0;
        MakeRewards();
        return true;
    }

    public void OnSelectReward(SeasonRewardItem card)
    {
        if (selectedReward is not null) return;
        selectedReward = card;
        Reveal(card);
    }

    public void OnClaim()
    {
        if (collecting || selectedReward is not { } reward) return;
        collecting = true;
        // Comes before the giving and before any ad, so that closing the game halfway doesn't
        // bring the same present again. For that reason too, the album is unlocked and the bag or
        // sticker kept ahead of the ad, which only delays the showing.
        Remember();
        AppManager.AnalyticsEvent("SeasonReward", new() { ["type"] = reward.Type.ToString() });
        switch (reward.Type)
        {
            case RewardType.Coins:
                Run(TakeCoins(reward));
                break;
            case RewardType.Asset:
                reward.Asset!.AlbumUnlock();
                AdManager.TryShowAd(AdFlow.DailyReward, () => PutOn(reward.Asset));
                break;
            default:
                GrandReward.Keep(reward.Type);
                AdManager.TryShowAd(AdFlow.DailyReward, () =>
                {
                    Hide();
                    GrandReward.Open(reward.Type);
                });
                break;
        }
    }

    /// <summary>Keeps the coins and asks for new cards, for a video.</summary>
    public void TakeAnother()
    {
        if (collecting || selectedReward is not { } reward) return;
        AppManager.AnalyticsEvent("SeasonRewardTakeAnother");
        Run(PayAndDealAgain(reward));
    }

    private static bool IsSeason(out DateTime end)
    {
        end = default;
        // Without remote settings both days fall back to one far in the past. That parses well, so
        // there is simply no season and no error in the log.
        if (!TryReadDay("SeasonRewardFrom", out var from) || !TryReadDay("SeasonRewardTo", out var to))
        {
            Log.Error("Cannot parse dates from SeasonRewardFrom, SeasonRewardTo");
            return false;
        }
        end = to.AddDays(1);
        var today = Stage.Current.Clock.Now.Date;
        // Both the first and the last day belong to the season.
        return today >= from && today <= to;
    }

    private static bool TryReadDay(string key, out DateTime day) =>
        DateTime.TryParseExact(FirebaseHelper.GetString(key, "19990101"), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out day);

    /// <summary>True on another day than that of the last present; a new player gets to know the game first.</summary>
    private static bool IsDue()
    {
        var clock = Stage.Current.Clock;
        var (now, first) = (clock.Now, clock.ToLocal(AppManager.FirstRunTime));
        // The fallback is a day ago, so a player without a stored present is due.
        var last = GameUtils.GetPastDate(LAST_SEASON_REWARD_KEY, now.AddDays(-1));
        if ((int)(now - first).TotalDays <= 1 && last.Date < first.Date)
        {
            var stored = Stage.Current.Preferences;
            int checks = stored.GetInt(CHECKS_KEY) + 1;
            stored.SetInt(CHECKS_KEY, checks);
            // A delay of 2 turns away the first and second check and lets the third through; the
            // default 0 turns away none.
            if (FirebaseHelper.GetInt("SeasonRewardDelayD1", 0) >= checks) return false;
        }
        return (now.Date - last.Date).TotalDays >= 1;
    }

    /// <summary>New cards count for the day of their video: whoever takes one later still has that day's own.</summary>
    private void Remember()
    {
        // Example: a video on Monday, its cards taken on Tuesday. Monday is stored as the day of
        // the last present, so Tuesday's own is still due. Without waiting cards it is the present
        // moment. The key has to be read before it is deleted.
        GameUtils.SetPrefsDate(LAST_SEASON_REWARD_KEY, GameUtils.GetPrefsDate(NEW_CARDS_KEY, Clock.Now));
        Stage.Preferences.Delete(NEW_CARDS_KEY);
    }

    // ---- dealing

    private void MakeRewards()
    {
        selectedReward = null;
        collecting = isPaid = false;
        var assets = LockedAssets();
        var kinds = DrawKinds(assets.Count);
        var coins = FirebaseHelper.GetInts("SeasonRewardCoinOptions", "100,200,500,1000");
        // More kinds may have been drawn than there are cards, so the shuffle also decides which
        // of them are left out.
        GameUtils.Shuffle(kinds);
        GameUtils.Shuffle(coins);
        GameUtils.Shuffle(assets);
        int asset = 0, coin = 0;
        for (int i = 0; i < rewardItems.Length; i++)
        {
            // The index into assets can't run over, as DrawKinds adds no more Asset kinds than
            // there are assets. Coins start again from the first option when there are fewer
            // options than coin cards, so at least one is needed. Both reads in SetCoins see the
            // same option, as only the second moves on.
            if (kinds[i] == RewardType.Asset) rewardItems[i].SetAsset(assets[asset++]);
            else if (kinds[i] != RewardType.Coins) rewardItems[i].SetType(kinds[i]);
            else rewardItems[i].SetCoins(coins[coin % coins.Count], TierOf(coins[coin++ % coins.Count], coins));
        }
        Deal();
        AppManager.AnalyticsEvent("SeasonRewardShow");
        count++;
    }

    private static List<CreateElement> LockedAssets()
    {
        List<CreateElement> all = [.. CreateData.Instance.PetAccessories, .. CreateData.Instance.Decos];
        return all.FindAll(static element => element is { IsNone: false, Level: >= 0, IsLockedInAlbum: true });
    }

    /// <summary>What today's daily reward gives isn't given twice.</summary>
    private List<RewardType> DrawKinds(int assetCount)
    {
        var kinds = new List<RewardType>();
        var today = CommonUIManager.DailyRewardPanel?.LastReward?.Type;
        // Both the bag and the sticker need a known daily reward of another kind: with none known,
        // neither is drawn.
        if (assetCount > 0 && today is not null and not RewardType.BigBag) kinds.Add(RewardType.BigBag);
        kinds.AddRange(Enumerable.Repeat(RewardType.Asset, Math.Min(assetCount, MostAssets)));
        if (StickersCreateData.IsStickersActivated && StickersCreateData.Instance.HasStickersToComplete() && today is not null and not RewardType.Sticker) kinds.Add(RewardType.Sticker);
        // Adds coins at least once, even to a full list. No assets and no sticker give four coins;
        // a bag, three assets and a sticker give six kinds, of which four are dealt.
        do kinds.Add(RewardType.Coins);
        while (kinds.Count < rewardItems.Length);
        return kinds;
    }

    private static CoinsTier TierOf(int coins, List<int> options) =>
        coins == options.Max() ? CoinsTier.CoinsMedium : coins == options.Min() ? CoinsTier.CoinsTiny : CoinsTier.CoinsSmall;

    // ---- giving

    private bool MayTakeAnother(SeasonRewardItem card) =>
        count <= 1 && !IAPManager.NoAds && card.Type is RewardType.Coins or RewardType.Asset && FirebaseHelper.GetBool("SeasonRewardAnother", false);

    private IEnumerator<Wait> TakeCoins(SeasonRewardItem reward)
    {
        // Ends at once if the coins were paid on the way to a video, and the panel just closes.
        yield return Wait.For(Pay(reward));
        Hide();
    }

    /// <summary>Each pick is paid once, however often the player asks for new cards.</summary>
    private IEnumerator<Wait> Pay(SeasonRewardItem reward)
    {
        if (isPaid || reward.Type != RewardType.Coins) yield break;
        // Set before the coins are added and the wait begins, so a second run finds it and stops.
        isPaid = true;
        UserData.Instance.AddCoins(reward.CoinsAmount, "other", showAnimation: true);
        CoinsPanel.Instance?.OneCoinFly(reward.CoinIconPos);
        yield return Wait.Seconds(CoinFlight);
    }

    private IEnumerator<Wait> PayAndDealAgain(SeasonRewardItem reward)
    {
        collecting = true;
        if (reward.Type == RewardType.Coins && !isPaid)
        {
            // Whoever closes the game now has had a present; only the video brings another.
            claimBefore = GameUtils.GetPrefsDate(LAST_SEASON_REWARD_KEY, Clock.Now.AddDays(-1));
            Remember();
        }
        yield return Wait.For(Pay(reward));
        // Opened again before the video: if none is available, the player can still claim or ask
        // once more, and isPaid prevents a second payment.
        collecting = false;
        FlowManager.SimpleRVShow(AdFlow.SeasonAnotherRV, DealAgain, onUnavailable: AppManager.ShowNoRVMessage);
    }

    /// <summary>The new cards wait for the player, also after the next start.</summary>
    private void DealAgain()
    {
        // Puts back the date from before the paid pick, so that the new cards are due even after a
        // restart. This has to happen before MakeRewards, which clears isPaid.
        if (isPaid) GameUtils.SetPrefsDate(LAST_SEASON_REWARD_KEY, claimBefore);
        GameUtils.SetPrefsDate(NEW_CARDS_KEY, Clock.Now);
        MakeRewards();
    }

    private void PutOn(CreateElement asset)
    {
        Hide();
        CustomizeElementButton.ApplyElement(asset.Type, asset, preview: false, keep: false);
    }
}
