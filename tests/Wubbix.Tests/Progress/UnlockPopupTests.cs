/*
 * Drives the reward popup through its own buttons, with the test adverts standing in for real
 * ones. The constructor shows a decoration reward that is still locked and lets the callback raise
 * claims, so each test can check the reward, the popup and the counter together after its clicks.
 */
using Engine.Tests;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

public class UnlockPopupTests : InterfaceFixture
{
    private readonly Node popup;
    private readonly MilestoneRewardData reward;
    private int claims;

    public UnlockPopupTests()
    {
        TestAds.Begin();
        popup = MilestoneRVClaimPopup.Build().Hidden();
        reward = MilestoneRewardData.TryCreate(new() { Type = MPRewardType.deco, Name = "__deco_hearts" }, 1, MPRewardSource.path)!;
        Canvas.Add(popup);
        popup.Get<MilestoneRVClaimPopup>()!.Show(reward, () => claims++);
    }

    [Fact]
    public void Only_a_video_watched_to_its_end_gives_the_reward()
    {
        Watch();
        TestAds.Skip();
        // Skipping leaves the popup open, which is why the second Watch below can click the same
        // button again.
        Assert.Equal((false, true, 0), (reward.IsUnlocked, popup.Active, claims));
        Watch();
        TestAds.WatchToTheEnd();
        Assert.Equal((true, false, 1), (reward.IsUnlocked, popup.Active, claims));
        Assert.Equal((1, 1), (AppManager.GetEventCount("MilestoneRVUnlock"), AppManager.GetEventCount("RewardGiven")));
    }

    [Fact]
    public void Who_closes_it_gets_nothing()
    {
        popup.Find("CloseButton")!.Get<Button>()!.Click();
        Assert.Equal((false, false, 0), (reward.IsUnlocked, popup.Active, claims));
    }

    private void Watch() => popup.Find("ButtonRV")!.Get<Button>()!.Click();
}
