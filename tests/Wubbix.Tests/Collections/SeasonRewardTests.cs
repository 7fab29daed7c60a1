using Wubbix.Collections;

namespace Wubbix.Tests.Collections;

public sealed class SeasonRewardTests
{
    private static SeasonRewardPanel Popup => CommonUIManager.SeasonRewardPanel!;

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
        using var game = new PrizeGame(("SeasonRewardMode", "1"), ("SeasonRewardFrom", "20260501"), ("SeasonRewardTo", "20260511"), ("SeasonRewardCoinOptions", "70"), ("SeasonRewardAnother", "true"));
        int coins = UserData.Coins;
        Assert.True(Popup.ShowIfNeeded());
        Popup.OnSelectReward(Popup.Node.GetAllBelow<SeasonRewardItem>().Find(card => card.Type == DailyRewardItem.RewardType.Coins)!);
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
}
