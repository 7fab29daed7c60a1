/*
 * Drives the season reward panel inside a running PrizeGame: first whether the remote dates let it
 * show, then what is paid when coins are taken with a video or without one. Each test builds its
 * own game, asks ShowIfNeeded, and in the coin tests picks a card through PickCoins. Time moves on
 * just where a test steps the clock, so the waits decide how far the panel has got. Reopen leaves
 * the game and comes back some hours later, after which ShowIfNeeded tells whether the day's
 * present is used up.
 */
using Wubbix.Collections;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Collections;

public sealed class SeasonRewardTests
{
    private static readonly (string, string)[] OnlyCoins =
        [("SeasonRewardMode", "1"), ("SeasonRewardFrom", "20260501"), ("SeasonRewardTo", "20260511"), ("SeasonRewardCoinOptions", "70"), ("SeasonRewardAnother", "true")];

    private static SeasonRewardPanel Popup => CommonUIManager.SeasonRewardPanel!;

    /// <summary>
    /// The cases fit a game day of 20260501. Both ends of the season count, so one that ends on
    /// that day still shows with 0 days left, and 20260511 gives 10. A later start, an earlier end
    /// or a start that is no date keeps the panel away, which null stands for.
    /// </summary>
    [Theory]
    [InlineData("20260501", "20260501", "Days left: 0")]
    [InlineData("20260420", "20260511", "Days left: 10")]
    [InlineData("20260502", "20260511", null)]
    [InlineData("20260420", "20260430", null)]
    [InlineData("soon", "20260511", null)]
    public void ItComesOnlyInItsSeason(string from, string to, string? text)
    {
        using var game = new PrizeGame(("SeasonRewardMode", "1"), ("SeasonRewardFrom", from), ("SeasonRewardTo", to));
        Assert.Equal(text is not null, Popup.ShowIfNeeded());
        if (text is not null) Assert.Equal(text, Popup.Node.Find("DatesText")!.GetBelow<Label>()!.Text);
    }

    [Fact]
    public void ThePickedCoinsArePaidOnceHoweverOftenTheVideoFails()
    {
        using var game = new PrizeGame(OnlyCoins);
        int coins = UserData.Coins;
        Assert.True(Popup.ShowIfNeeded());
        PickCoins(game);
        // Paying at each of the three tries and again at the claim would make 280 coins instead of
        // 70.
        for (int i = 0; i < 3; i++)
        {
            Popup.TakeAnother();
            game.Now.StepSeconds(1.5f);
        }
        Popup.OnClaim();
        game.Now.StepSeconds(1.5f);
        Assert.Equal((coins + 70, false), (UserData.Coins, Popup.IsLive));
        Assert.False(Popup.ShowIfNeeded());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(24, true)]
    public void WhoTakesTheCoinsAndSeesNoVideoHasHadThePresentOfTheDay(float hoursAway, bool comesAgain)
    {
        using var game = new PrizeGame(OnlyCoins);
        Popup.ShowIfNeeded();
        PickCoins(game);
        Popup.TakeAnother();
        // The game is left a tenth of a second after asking for the video, so the day must already
        // count as used by then.
        game.Now.StepSeconds(.1f);
        game.Reopen(hoursAway);
        Assert.Equal(comesAgain, Popup.ShowIfNeeded());
    }

    /// <summary>Also on the next day, which has a present of its own.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(24, true)]
    public void NewCardsForAVideoWaitUntilOneIsTaken(float hoursAway, bool hasOneMore)
    {
        using var game = new PrizeGame(OnlyCoins);
        int coins = UserData.Coins;
        Popup.ShowIfNeeded();
        PickCoins(game);
        TestAds.Begin();
        Assert.True(Another.Active);
        Popup.TakeAnother();
        game.Now.StepSeconds(1.5f);
        TestAds.WatchToTheEnd();
        game.Now.StepSeconds(1);
        game.Reopen(hoursAway);
        Assert.Equal((coins + 70, true), (UserData.Coins, Popup.ShowIfNeeded()));
        PickCoins(game);
        Assert.False(Another.Active);
        Popup.OnClaim();
        game.Now.StepSeconds(1.5f);
        game.Reopen(hoursLater: 0);
        // Two picks of 70 make 140. The second pick was the one the video earned, so a day later
        // that day's own present is still there to show.
        Assert.Equal((coins + 140, hasOneMore), (UserData.Coins, Popup.ShowIfNeeded()));
    }

    private static Node Another => Popup.Node.Find("AnotherButton")!;

    private static void PickCoins(PrizeGame game)
    {
        // The first coin card is taken, so the game must have a coin option and the panel must
        // already show its cards.
        Popup.OnSelectReward(Popup.Node.GetAllBelow<SeasonRewardItem>().Find(static card => card.Type == DailyRewardItem.RewardType.Coins)!);
        game.Now.StepSeconds(1.2f);
    }
}
