/*
 * Closes the game at chosen moments of a chest, a wheel spin or a daily reward and counts
 * afterwards what the player owns. The first Reopen shows that the prize was stored or is offered
 * again, and a second one that it is not given twice. The last two tests put chests into Winnings
 * directly and follow how the starts use them up.
 */
using Wubbix.Collections;

namespace Wubbix.Tests.Collections;

/// <summary>Whenever the game is closed while a prize is being celebrated, the player has it exactly once afterwards.</summary>
public sealed class PrizesAreKeptTests
{
    [Theory]
    [InlineData(0f)]
    [InlineData(1.2f)]
    [InlineData(2.5f)]
    [InlineData(4f)]
    [InlineData(4.4f)]
    [InlineData(5.3f)]
    [InlineData(9f)]
    public void OfAChest(float closedAfter)
    {
        // With 70 as the only amount and no further chest on offer, the expected gain is the same
        // whenever the game closes.
        using var game = new PrizeGame(("GachaCoinsOptions", "70"), ("AnotherGachaMax", "0"));
        int coins = UserData.Coins, owned = Owned();
        game.Now.Stage.Preferences.SetInt("openedGachas", 1);
        var chest = CommonUIManager.ChestPanel!;
        chest.Show(ChestPanel.Source.DailyReward, 0);
        // The chest is opened at about 1 second and claimed at about 3.8. The conditions are
        // ranges one step wide, because adding .1f repeatedly need not hit those values exactly.
        // With closedAfter 0 the loop does not run, and the prize must be there although the chest
        // was never opened.
        for (float time = 0; time < closedAfter; time += .1f)
        {
            if (time is > 1 and < 1.1f) chest.OnOpen();
            if (time is > 3.8f and < 3.9f) chest.OnClaim();
            game.Now.StepSeconds(.1f);
        }
        game.Reopen(hoursLater: 0);
        Assert.Equal((coins + 70, owned + 1), (UserData.Coins, Owned()));
        game.Reopen(hoursLater: 0);
        Assert.Equal(coins + 70, UserData.Coins);
    }

    [Theory]
    [InlineData(.2f)]
    [InlineData(3f)]
    [InlineData(6.5f)]
    [InlineData(8f)]
    [InlineData(8.3f)]
    [InlineData(10f)]
    public void OfTheWheel(float closedAfter)
    {
        using var game = new PrizeGame(("LuckyWheelCoinsBundlesSize", "70"));
        int coins = UserData.Coins;
        // Every place has the same prize.
        LuckyWheelCreateData.SaveBonuses(Enumerable.Repeat(new LuckyWheelCoinsBonus(70, CoinsTier.CoinsTiny), LuckyWheelCreateData.SlotCount));
        LuckyWheelManager.Instance.NeedRefresh = false;
        LuckyWheelManager.OpenLuckyWheel();
        game.Now.StepSeconds(.5f);
        var wheel = LuckyWheelController.LuckyWheel!;
        wheel.Spin();
        Assert.Equal(2, LuckyWheelManager.Instance.SpinsLeft.Value);
        for (float time = 0; time < closedAfter; time += .1f)
        {
            // Claims again at every step after 7.5 seconds, so repeated presses are covered too.
            // The runs that close earlier never claim and must still end with the 70 coins.
            if (time > 7.5f) wheel.Claim();
            game.Now.StepSeconds(.1f);
        }
        game.Reopen(hoursLater: 0);
        // The spin stays spent after the restart, so closing the game gives the prize but not the
        // spin back.
        Assert.Equal((coins + 70, 2), (UserData.Coins, LuckyWheelManager.Instance.SpinsLeft.Value));
        game.Reopen(hoursLater: 0);
        Assert.Equal(coins + 70, UserData.Coins);
    }

    [Fact]
    public void OfTheDay()
    {
        using var game = new PrizeGame(("DailyRewardMode", "2"), ("DailyRewardAmountsV2", "-1"));
        game.Reopen(hoursLater: 24);
        CommonUIManager.DailyRewardPanel!.OnClaim();
        // Closed without a single step after the claim. The day counts as claimed, so its popup
        // stays away, and the chest it gave opens in its place.
        game.Reopen(hoursLater: 0);
        Assert.Equal((false, true), (CommonUIManager.DailyRewardPanel!.IsLive, CommonUIManager.ChestPanel!.IsLive));
    }

    [Fact]
    public void AChestThatWasWonOpensWhenTheGameIsBack()
    {
        using var game = new PrizeGame();
        Winnings.Keep(Prize.Chest(ChestPanel.Source.LuckyWheel));
        game.Reopen(hoursLater: 0);
        Assert.True(CommonUIManager.ChestPanel!.IsLive);
        game.Reopen(hoursLater: 0);
        // Opening at the last start already took the chest out of the store, although nobody
        // pressed anything.
        Assert.False(CommonUIManager.ChestPanel!.IsLive);
    }

    [Fact]
    public void AChestForAFilmTakesNoneThatWaits()
    {
        using var game = new PrizeGame();
        for (int i = 0; i < 2; i++) Winnings.Keep(Prize.Chest(ChestPanel.Source.StickerPageReward));
        // Opens the first of the two waiting chests and leaves one. The chest shown next has its
        // own count and must not use up that one, which the last start then has to open.
        game.Reopen(hoursLater: 0);
        CommonUIManager.ChestPanel!.Show(ChestPanel.Source.StickerPageReward, count: 1);
        game.Reopen(hoursLater: 0);
        Assert.True(CommonUIManager.ChestPanel!.IsLive);
    }

    private static int Owned() => CreateData.Instance.Elements.Count(static element => !element.IsLockedInAlbum);
}
