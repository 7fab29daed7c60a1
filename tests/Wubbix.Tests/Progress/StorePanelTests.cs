/*
 * Tests the coin shop with simulated videos and purchases. The constructor activates the settings,
 * adds the economy, then builds the hidden store and forces a network connection. Show takes the
 * callback for success; Watch presses the free button, plays the video to its end and lets time
 * pass for the payment.
 */
using Engine.Tests;
using Wubbix.Ads;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

public class StorePanelTests : InterfaceFixture
{
    private readonly StorePanel store;
    private int successes;

    public StorePanelTests()
    {
        TestAds.Begin();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["StoreRewardedAdCoins"] = "600" });
        Scene.Add(new Node("Economics") { new Economics(), new IAPManager() });
        Canvas.Add(StorePanel.Build().Hidden());
        store = StorePanel.Instance!;
        store.LateInit();
        OutsideServices.Current.ForcedReachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        Step();
    }

    [Fact]
    public void Videos_pay_until_the_player_can_go_on()
    {
        Assert.True(store.Show("test", () => successes++, null));
        Watch();
        Assert.Equal((600, 0, true), (Economics.Instance.Credits, successes, store.Node.Active));
        // One video pays 600, which is not enough, so the shop stays open. With 1200 the callback
        // runs once and the shop closes.
        Watch();
        Assert.Equal((1200, 1, false), (Economics.Instance.Credits, successes, store.Node.Active));
    }

    [Fact]
    public void After_the_films_of_the_day_the_button_tells_when_there_are_new_ones()
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["StoreRewardedAdCoins"] = "600", ["AdBuyCoinsPerDay"] = "2" });
        store.Show("test", null, null);
        Watch();
        Watch();
        Step(30);
        // Two videos are the day's limit, so this press starts none and the credits stay at 1200,
        // while the label counts down.
        PressFree();
        Assert.Equal((1200, false), (Economics.Instance.Credits, AdManager.IsPlayingAd));
        Assert.Matches(@"\d\d:\d\d:\d\d", store.Node.Find("Rest")!.GetBelow<Label>()!.Text);

        // Moving the last viewing back by a day stands for waiting until tomorrow; the next video
        // pays again.
        GameUtils.SetPrefsDate("AdBuyCoinsSeenLast", Stage.Clock.Now.AddDays(-1));
        Step(30);
        Watch();
        Assert.Equal(1800, Economics.Instance.Credits);
    }

    [Fact]
    public void Whoever_closes_the_shop_during_the_video_is_paid_all_the_same()
    {
        store.Show("test", () => successes++, null);
        PressFree();
        store.Hide();
        TestAds.WatchToTheEnd();
        Step(30);
        // The coins arrive although the shop is gone, but the success callback stays silent
        // because the player has left.
        Assert.Equal((600, 0), (Economics.Instance.Credits, successes));
    }

    [Fact]
    public void Purchases_elsewhere_are_no_business_of_a_closed_shop()
    {
        store.Show("test", () => successes++, null);
        store.Hide();
        IAPManager.Notify(IAPManager.PRODUCT_NO_ADS);
        Assert.Equal(0, successes);
        store.Show("test", () => successes++, null);
        // Only the callback of the second Show runs. The first was dropped on closing, otherwise
        // two successes would be counted.
        IAPManager.Notify("credits");
        Assert.Equal((1, false), (successes, store.Node.Active));
    }

    [Theory]
    [InlineData("StoreIsActive", "false", false)]
    [InlineData("StoreRewardedAdCoins", "0", true)]
    public void It_opens_with_what_there_is_to_sell(string key, string value, bool opens)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { [key] = value });
        // The economy from the constructor was made under the old settings, so it is replaced by a
        // new one after the change.
        Scene.Get<Economics>()!.Destroy();
        Step();
        Scene.Add(new Node("Economics") { new Economics(), new IAPManager() });
        Assert.Equal(opens, store.Show("test", null, null));
        // Matters only where the shop opens: with a reward of 0 coins the video offer must be
        // missing from it.
        Assert.False(store.Node.Find("RewardedCoinsProduct")!.Active && opens);
    }

    [Fact]
    public void The_countdown_shows_all_hours_and_whole_seconds()
    {
        var text = new Label("", TextStyle.Number);
        Canvas.Add(new Node("Timer", Rect.Fill()) { new SpecialOfferTimer(isHeaderTimer: true), new Node("TimerText", Rect.Fill()) { text } });
        Stage.Clock.Calendar = new StoppedCalendar();
        // One day and five hours give 29 hours, as days are not shown apart, and the 700
        // milliseconds are cut off, not rounded up.
        SpecialOfferTimer.SetNextOfferTime(Stage.Clock.UtcNow + new TimeSpan(1, 5, 3, 9, 700));
        Step();
        Assert.Equal(" 29:03:09", text.Text);
        SpecialOfferTimer.SetNextOfferTime(Stage.Clock.UtcNow);
        Step();
        Assert.Equal(" 00:00:00", text.Text);
    }

    private void PressFree() => store.Node.Find("FreeButton")!.Find("Button")!.Get<Button>()!.Click();

    private void Watch()
    {
        PressFree();
        TestAds.WatchToTheEnd();
        Step(25);
    }

    private sealed class StoppedCalendar : TimeProvider
    {
        /// <summary>
        /// The same moment on each call, so no time slips by between setting the offer and reading
        /// the label.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(60);
    }
}
