using Wubbix.Collections;

namespace Wubbix.Tests.Collections;

public sealed class DailyRewardTests
{
    private static DailyRewardPanel Popup => CommonUIManager.DailyRewardPanel!;

    [Fact]
    public void ItComesOnceADayAndGoesThroughAllDays()
    {
        using var game = new PrizeGame(("DailyRewardMode", "2"), ("DailyRewardAmountsV2", "50,60,-1"), ("AnotherGachaMax", "0"));
        Assert.False(Popup.IsLive);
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
            game.Reopen(hoursLater: 1);
            Assert.False(Popup.IsLive);
        }
    }

    [Fact]
    public void ANewPlayerGetsToKnowTheGameFirst()
    {
        using var game = new PrizeGame(("DailyRewardMode", "1"), ("DailyRewardDelayD1", "4"));
        // The start has asked twice, in both sessions.
        Assert.False(Popup.ShowIfNeeded());
        Assert.False(Popup.ShowIfNeeded());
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
        Assert.Equal(shown, DailyRewardAmounts.Adjust(GameUtils.SplitToInts(amounts)));
    }
}
