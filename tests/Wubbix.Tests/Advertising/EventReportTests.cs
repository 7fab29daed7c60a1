/*
 * Checks the analytics events that come from an ad's life by collecting each AnalyticsEventSignal
 * off the SignalBus into one list. The first test sends a film through the whole library with a
 * scripted plugin, while the second calls EventReport directly. The constructor starts listening
 * before the library starts, so nothing sent from then on is missed.
 */
using Engine.Tests;
using Wubbix.Ads;

namespace Wubbix.Tests.Advertising;

/// <summary>The steps of an ad's life, for those who count them.</summary>
public sealed class EventReportTests : StageFixture
{
    private readonly List<AnalyticsEventSignal> heard = [];
    private readonly ScriptedPlugin plugin = new();
    private readonly Configurator library;

    public EventReportTests()
    {
        SignalBus.Instance.AddListener<AnalyticsEventSignal>(heard.Add);
        var node = new Node("Library");
        Stage.Scenes.Lasting.Add(node);
        library = new(node, "KAds.Platforms.Android.KAdsInstanceFactory,KUAds", plugin);
        library.StartKAds(new InitParameters.Builder(KAdsMediation.AppLovin, policy: null).Build());
    }

    private void WatchAFilm()
    {
        library.RewardedVideos.GetAdHandler().Preload();
        plugin.Load(AdFormat.RewardedVideos);
        // The impression, not a show call, is what gives the "show" step, and its .5 becomes that
        // step's value.
        plugin.Tell("onAdImpressionRegistered", AdFormat.RewardedVideos, "r", "USD", .5);
        plugin.Tell("onAdRewarded", AdFormat.RewardedVideos);
        plugin.Tell("onAdDismissed", AdFormat.RewardedVideos);
    }

    [Fact]
    public void Every_step_of_a_film_is_told_once_it_is_asked_for()
    {
        WatchAFilm();
        // A film watched while reporting is off must not be told later either: after switching on,
        // the list holds just the second film's five steps.
        Assert.Empty(heard);

        library.SetEventReportingEnabled(true);
        WatchAFilm();
        Assert.All(heard, static step => Assert.Equal("video_ad_funnel", step.EventName));
        Assert.Equal(["start_load", "end_load_success", "show", "reward_trigger", "dismiss"], heard.Select(static step => step.Payload["step"]));
        Assert.Equal(
            "network: Net, request_id: r, ad_unit_id: unit, value: 0.5, placement_name: entry, mediator: applovin, step: show, tech_version: 2.2.3",
            AppManager.AnalyticsDictToStr(heard[2].Payload));
    }

    [Fact]
    public void A_reward_is_told_with_the_film_it_was_for_and_only_once()
    {
        var report = new EventReport(new CoreThreadDispatcher()) { EventLogging = true };
        report.Reward(AdFormat.RewardedVideos, new("unit", "film 7", "admob", "UNKNOWN", "", ""));
        report.RewardedVideosRewardAttribution("coins", 100);
        report.RewardedVideosRewardAttribution("coins", 100);
        // The info was built with "UNKNOWN" and two empty strings, and the payload then has no
        // network key at all, rather than an empty one.
        Assert.False(heard[0].Payload.ContainsKey("network"));
        // The reward and its first attribution carry "film 7". That attribution uses the film up,
        // so the repeated one is still sent, but with an empty request id.
        Assert.Equal(["film 7", "film 7", ""], heard.Select(static step => step.Payload["request_id"]));
    }
}
