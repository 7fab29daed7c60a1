/*
 * Checks on which day the daily reward pops up, what it pays and what it gives instead of prizes
 * that are not available. Most tests move a PrizeGame from day to day with Reopen and look at
 * whether the popup is live, since a start shows it by itself when it is due. Popup is read anew
 * from CommonUIManager at every use, because a restart comes in between.
 */
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Collections;

public sealed class DailyRewardTests
{
    private static DailyRewardPanel Popup => CommonUIManager.DailyRewardPanel!;

    [Fact]
    public void ItComesOnceADayAndGoesThroughAllDays()
    {
        using var game = new PrizeGame(("DailyRewardMode", "2"), ("DailyRewardAmountsV2", "50,60,-1"), ("AnotherGachaMax", "0"));
        Assert.False(Popup.IsLive);
        // The 0 stands for the chest day, stored as -1, when no coins are paid and the chest panel
        // opens. The fourth day pays 50 again because the list starts over.
        foreach (int paid in (int[])[50, 60, 0, 50])
        {
            game.Reopen(hoursLater: 24);
            Assert.True(Popup.IsLive);
            int coins = UserData.Coins;
            Popup.OnClaim();
            Popup.OnClaim();
            game.Now.StepSeconds(2.5f);
            Assert.Equal((coins + paid, paid == 0), (UserData.Coins, CommonUIManager.ChestPanel!.IsLive));
            CommonUIManager.ChestPanel.Hide();
            // An hour later it is still the same day, so a claimed reward must not return.
            game.Reopen(hoursLater: 1);
            Assert.False(Popup.IsLive);
        }
    }

    /// <param name="offset">Hours from UTC.</param>
    /// <param name="hour">Of the first start.</param>
    [Theory]
    [InlineData(-4, 20)]
    [InlineData(9, 8)]
    public void TheFirstOneComesOnTheSecondDayOfThePlayersCalendar(int offset, int hour)
    {
        using var game = new PrizeGame(new DateTimeOffset(2026, 5, 1, hour, 10, 0, TimeSpan.FromHours(offset)), ("DailyRewardMode", "2"), ("SeasonRewardMode", "1"),
            ("SeasonRewardFrom", "20260501"), ("SeasonRewardTo", "20260511"), ("SeasonRewardDelayD1", "99"));
        float untilMidnight = 24 - hour;
        // Half an hour before the player's midnight nothing may come. With offset 9 the first
        // start at 08:10 is 23:10 UTC, so the date in UTC has changed long before without
        // counting.
        game.Reopen(untilMidnight - .5f);
        Assert.False(Popup.IsLive || CommonUIManager.SeasonRewardPanel!.ShowIfNeeded());
        game.Reopen(hoursLater: .5f);
        Assert.True(Popup.IsLive);
        Popup.Hide();
        game.Now.StepSeconds(301);
        Assert.True(CommonUIManager.SeasonRewardPanel!.ShowIfNeeded());
        // This is 23:10 on the same day as the last start at 00:10. The popup was hidden and not
        // claimed, so it is still owed.
        game.Reopen(hoursLater: 23);
        Assert.True(Popup.IsLive);
    }

    [Fact]
    public void AGameThatIsNeverClosedHasPresentsToo()
    {
        string folder = Directory.CreateTempSubdirectory("open").FullName;
        try
        {
            var values = new Dictionary<string, string> { ["DailyRewardMode"] = "2" };
            using var game = new StartedGame(folder, new(2026, 5, 1, 20, 0, 0, TimeSpan.Zero), new() { Published = values, Values = values });
            game.WaitUntilReady();
            UserData.OnboardingState = PetOnboardingState.Done;
            foreach (bool isNextDay in (bool[])[false, true])
            {
                // Twelve hours after 20:00 it is the next day. No restart happens, so closing the
                // games menu has to bring up the popup.
                if (isNextDay) game.Skip(12 * 60);
                GamesMenu.Instance!.Show();
                game.StepSeconds(1);
                GamesMenu.Instance.UserHide();
                game.StepSeconds(1);
                Assert.Equal(isNextDay, Popup.IsLive);
            }
        }
        finally
        {
            // The game is disposed at the end of the try block, before its folder is deleted here.
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void ANewPlayerGetsToKnowTheGameFirst()
    {
        using var game = new PrizeGame(("DailyRewardMode", "1"), ("DailyRewardDelayD1", "4"));
        // The start has asked twice, in both sessions.
        Assert.False(Popup.ShowIfNeeded());
        Assert.False(Popup.ShowIfNeeded());
        // Four requests were refused, two by the starts and two above, so the fifth is the first
        // to succeed.
        Assert.True(Popup.ShowIfNeeded());
        Assert.Equal("Nice to meet you!", Popup.Node.Find("Title")!.Get<Label>()!.Text);
    }

    [Fact]
    public void ADamagedDateLocksNobodyOut()
    {
        using var game = new PrizeGame(("DailyRewardMode", "2"));
        game.Now.Stage.Preferences.SetText("LAST_DAILY_REWARD_KEY", "yesterday");
        game.Reopen(hoursLater: 24);
        Assert.True(Popup.IsLive);
    }

    [Theory]
    [InlineData("50,100,-3", new[] { 50, 100, 100 })]
    [InlineData("-3,-4,-7", new[] { 50, 50, 50 })]
    [InlineData("100,-1,-2", new[] { 100, -1, -2 })]
    public void WhatCannotBeGivenBecomesCoins(string amounts, int[] shown)
    {
        using var game = new PrizeGame(("StickersActive", "false"), ("LuckyWheelMode", "0"));
        // Without stickers and wheel, -3 after 50 and 100 becomes 100, and a list with no amount
        // at all becomes 50 throughout. The values -1 and -2 can still be given and stay.
        Assert.Equal(shown, DailyRewardAmounts.Adjust(GameUtils.SplitToInts(amounts)));
    }
}
