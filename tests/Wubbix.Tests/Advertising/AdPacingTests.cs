/*
 * Checks when AdManager grants an ad and when it holds one back, with a fake network in place of a
 * real one. Start activates the remote values, connects the network and lets a minute pass; Ask
 * then requests an ad, closes it at once and tells whether it was shown. Two kinds of time matter:
 * Pass moves the calendar, on which the distances between ads are measured, while Step runs the
 * stage, on which waits for loading and after failures run. A test has to move the right one.
 */
using Engine.Tests;
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.Advertising;

/// <summary>How often ads may come.</summary>
public sealed class AdPacingTests : StageFixture
{
    private readonly Day day = new();
    private readonly Dictionary<string, string> remote = [];
    private FakeNetwork network = null!;

    public AdPacingTests() => Stage.Clock.Calendar = day;

    private void Start(params (string, string)[] values)
    {
        foreach (var (key, value) in values) remote[key] = value;
        // The values are activated before the network connects, so that they hold from the first
        // request on.
        FirebaseHelper.Activate(remote);
        network = FakeNetwork.Connect(Stage);
        day.Pass(TimeSpan.FromMinutes(1));
    }

    /// <returns>Whether an ad was shown; it is closed at once.</returns>
    private bool Ask(AdFlow flow, AdResult result = AdResult.Finished)
    {
        // Success is read from the growing list of shown ads, not from a callback, since the
        // callback also comes when no ad was shown. A failed ad therefore still counts as shown.
        int shown = network.Shown.Count;
        AdManager.TryShowAd(flow, static () => { });
        if (network.Shown.Count == shown) return false;
        network.End(result);
        return true;
    }

    [Fact]
    public void Every_occasion_has_its_kind_of_ad()
    {
        Start();
        var kinds = Enum.GetValues<AdFlow>().CountBy(AdManager.Helper.GetAdType).ToDictionary();
        // The counts cover all values of AdFlow, 73 together. Whoever adds an occasion has to
        // raise the number of its kind here.
        Assert.Equal((43, 22, 7, 1), (kinds[AdType.Interstitial], kinds[AdType.Rewarded], kinds[AdType.Banner], kinds[AdType.AppOpen]));
    }

    [Theory]
    [InlineData(null, "1")]
    [InlineData("3", "1 4 7")]
    public void An_occasion_counts_from_ad_to_ad(string? cap, string expected)
    {
        if (cap is null) Start();
        else Start(("AdGameDoneCounterMax", cap));
        var shown = new List<int>();
        for (int request = 1; request <= 8; request++)
        {
            // With a cap of 3 an ad comes at requests 1, 4 and 7, and two requests go without
            // between them. Without a cap from the test, the first of the eight stays the only
            // one.
            if (Ask(AdFlow.GameDone)) shown.Add(request);
            day.Pass(TimeSpan.FromMinutes(1));
        }
        Assert.Equal(expected, string.Join(' ', shown));

        // Coming back after 61 minutes counts as a new session, and the occasion may show an ad
        // again.
        GameUtils.SetPrefsDate("lastSessionTime", day.GetUtcNow().UtcDateTime);
        day.Pass(TimeSpan.FromMinutes(61));
        AdManager.Instance.OnPause(false);
        Assert.True(Ask(AdFlow.GameDone));
    }

    [Fact]
    public void An_ad_that_isnt_loaded_keeps_its_turn()
    {
        Start();
        network.Ready.Remove(AdType.Interstitial);
        // The refusal for want of an ad must not use up the occasion's turn, or the request two
        // lines on would be refused as well.
        Assert.False(Ask(AdFlow.GameDone));
        network.Ready.Add(AdType.Interstitial);
        Assert.True(Ask(AdFlow.GameDone));
    }

    [Theory]
    [InlineData(2, "film")]
    [InlineData(6, "none")]
    public void A_film_that_still_loads_is_waited_for_a_moment(int loadSeconds, string expected)
    {
        Start(("AdLoadWaitRewarded", "5"));
        network.Ready.Remove(AdType.Rewarded);
        var heard = new List<string>();
        AdManager.TryShowAd(AdFlow.EnergyDrink, () => heard.Add("film"), onUnavailable: () => heard.Add("none"));
        // Ten steps make a second. The limit is 5 seconds, so a film that is ready after 20 steps
        // still plays, and one that is ready after 60 comes too late.
        Step(10 * loadSeconds);
        network.Ready.Add(AdType.Rewarded);
        Step();
        if (network.Shown.Count > 0) network.End(AdResult.Finished);
        Assert.Equal([expected], heard);
    }

    [Fact]
    public void Two_ads_between_screens_keep_their_distance_and_a_film_shortens_it()
    {
        Start();
        Assert.True(Ask(AdFlow.GameDone));
        // Each request names another occasion, so that the distance in time decides and not the
        // counter of one occasion. 49 seconds after the first ad is too soon. The film comes at
        // 110 seconds; 19 seconds later is too soon again, 21 are enough.
        day.Pass(TimeSpan.FromSeconds(49));
        Assert.False(Ask(AdFlow.CloseRoom));
        day.Pass(TimeSpan.FromSeconds(61));
        Assert.True(Ask(AdFlow.EnergyDrink));
        day.Pass(TimeSpan.FromSeconds(19));
        Assert.False(Ask(AdFlow.Rhythm));
        day.Pass(TimeSpan.FromSeconds(2));
        Assert.True(Ask(AdFlow.DailyEmotions));
    }

    [Fact]
    public void Films_are_there_in_plenty_but_not_without_end()
    {
        Start();
        // All 19 films come at the same moment of the calendar, and the twentieth is refused. A
        // minute later one more is granted, not a whole new supply.
        for (int i = 0; i < 19; i++) Assert.True(Ask(AdFlow.EnergyDrink));
        Assert.False(Ask(AdFlow.EnergyDrink));
        day.Pass(TimeSpan.FromSeconds(60));
        Assert.True(Ask(AdFlow.EnergyDrink));
        Assert.False(Ask(AdFlow.EnergyDrink));
    }

    [Fact]
    public void After_a_film_that_failed_all_wait_a_moment()
    {
        Start();
        Assert.True(Ask(AdFlow.EnergyDrink, AdResult.Failed));
        // The pause is counted in steps: after 99 another film is still refused, after 101 it is
        // granted, so the limit lies at about ten seconds.
        Step(99);
        Assert.False(Ask(AdFlow.BuyCoins));
        Step(2);
        Assert.True(Ask(AdFlow.BuyCoins));
    }

    /// <summary>With the values that the game ships with.</summary>
    [Fact]
    public void New_players_have_films_and_an_hour_without_ads()
    {
        // Doesn't go through Start, which would activate the test's own empty values instead of
        // the shipped ones.
        FirebaseHelper.Activate(Wubbix.Services.OutsideServices.Current.RemoteConfig.Values);
        network = FakeNetwork.Connect(Stage);
        day.Pass(TimeSpan.FromMinutes(20));
        Assert.True(Ask(AdFlow.EnergyDrink));
        // For occasions with a film the first half is true and Ask isn't called. The others are
        // all asked, and none may show an ad.
        Assert.All(Enum.GetValues<AdFlow>(), flow => Assert.True(AdManager.Helper.GetAdType(flow) == AdType.Rewarded || !Ask(flow)));
        Assert.Equal(0, AdManager.BannerHeight);

        // In seconds, so 61 minutes: just past the hour without ads.
        Stage.Preferences.SetFloat("EngagementTime", 61 * 60);
        day.Pass(TimeSpan.FromMinutes(1));
        // All three are asked at the same moment, and exactly one may get its ad; its distance
        // then holds back the others.
        Assert.Single((AdFlow[])[AdFlow.GameDone, AdFlow.CloseRoom, AdFlow.TabChange], flow => Ask(flow));
        day.Pass(TimeSpan.FromMinutes(11));
        Assert.DoesNotContain((AdFlow[])[AdFlow.Create, AdFlow.CreateMid, AdFlow.CreateEnd, AdFlow.BlenderDrink], flow => Ask(flow));
        // The same moment as the refusals above, so those came from their occasions and not from
        // the distance in time.
        Assert.True(Ask(AdFlow.CloseRoom));
    }

    [Fact]
    public void Who_has_paid_sees_no_ads()
    {
        Start();
        ApplicationHelper.DebugNoAds = true;
        Assert.False(Ask(AdFlow.GameDone) || Ask(AdFlow.EnergyDrink));
        Assert.Equal(0, AdManager.BannerHeight);
    }

    [Fact]
    public void A_banner_gives_way_to_popups_and_comes_back()
    {
        Start();
        UserData.OnboardingState = PetOnboardingState.Done;
        network.Height = 80;
        AdManager.TryShowAd(AdFlow.AppBanner);
        // The height at the bottom is 15 more than the 80 that the network reports.
        Assert.Equal((true, 95), (network.IsBannerShown, AdManager.BannerHeightBottom));
        AdManager.OnModalPanelShowing(true);
        Assert.False(network.IsBannerShown);
        AdManager.OnModalPanelShowing(false);
        Assert.True(network.IsBannerShown);
        AdManager.Hide();
        Assert.Equal((false, 0), (network.IsBannerShown, AdManager.BannerHeight));
    }

    [Fact]
    public void Our_other_games_have_the_banner_until_the_net_is_back()
    {
        var camera = new Camera();
        Scene.Add(new Node("Camera", 0, 0, -10) { camera });
        Scene.Add(CrossProCanvas.Build(camera));
        Start();
        UserData.OnboardingState = PetOnboardingState.Done;
        OutsideServices.Current.ForcedReachability = NetworkReachability.NotReachable;
        AdManager.TryShowAd(AdFlow.AppBanner);
        Step(200);
        Assert.True(CrossPromoBanner.Instance!.IsActive());
        Assert.Equal(0, Stage.Preferences.GetInt("ACTR-CrossAdDone"));

        OutsideServices.Current.ForcedReachability = null;
        // The steps give the returning net time to be noticed; then the network's banner replaces
        // the own one, and the finished promotion is counted once.
        Step(70);
        Assert.Equal((true, false), (network.IsBannerShown, CrossPromoBanner.Instance.IsActive()));
        Assert.Equal(1, Stage.Preferences.GetInt("ACTR-CrossAdDone"));
    }

    [Fact]
    public void A_banner_is_measured_by_the_screen()
    {
        Stage.Screen.Resize(1080, 1920);
        Stage.Screen.Dpi = 420;
        // At 420 dpi a unit of 1/160 inch is 2.625 pixels, so 168 pixels are 64 units. The second
        // screen has 160 dpi, where units and pixels are the same.
        Assert.Equal((169, 168), (AdManager.GetDefaultBannerHeight(), CorvaneAds.MeasureBanner(Stage.Screen)));
        Assert.Equal(52, CorvaneAds.MeasureBanner(new(320, 480) { Dpi = 160 }));
    }

    [Fact]
    public void An_occasion_without_an_ad_is_reported_once_until_something_happens_there()
    {
        var filter = new HandleDuplicatedEvent();
        // Perform answers true for a report that is to be dropped, written here as "-".
        string Report(string name, double now) => filter.Perform(name, new Dictionary<string, object> { ["flow"] = "GameDone" }, now) ? "-" : "sent";
        // The reports run from left to right through one filter. The one at 30 is still dropped as
        // a repeat; AdDone at 31 clears the way, so that the one at 32 is sent again.
        Assert.Equal(["sent", "-", "-", "sent", "sent"], [Report("AdNotReady", 1), Report("AdNotReady", 2), Report("AdNotReady", 30), Report("AdDone", 31), Report("AdNotReady", 32)]);
    }

    [Fact]
    public void The_revenue_target_is_told_once()
    {
        Start(("AdTargetTotal", "0.05"));
        // The amount in EUR is left out of both the sum and the events. "usd" counts like "USD":
        // the first .06 passes the target of .05, and the second brings the total to .12 without
        // telling it again.
        foreach (string currency in (string[])["EUR", "usd", "USD"])
            AdManager.RegisterImpressionRevenue("Fake", "Net", null, AdType.Rewarded, currency, .06, network);
        Assert.Equal((1, 2), (AppManager.GetEventCount("ad_target"), AppManager.GetEventCount("ad_impression")));
        Assert.Equal(.12f, AdManager.TotalAdRevenue, .0001f);
    }

    /// <summary>
    /// A calendar that stands still until Pass moves it. The fixed start and UTC as local zone keep
    /// the results the same on any machine and day.
    /// </summary>
    private sealed class Day : TimeProvider
    {
        private DateTimeOffset now = new(2026, 4, 1, 9, 0, 0, TimeSpan.Zero);

        public void Pass(TimeSpan time) => now += time;
        public override DateTimeOffset GetUtcNow() => now;
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }
}
