/*
 * Drives a Configurator against a ScriptedPlugin: a test calls the library, makes the plugin raise
 * load, failure or ad events, and then checks either the plugin's recorded calls or what an
 * EarListener wrote down. The constructor builds the library afresh before each test, so no call,
 * ready ad or heard event carries over. The scripted plugin answers within the call, so only the
 * dispatcher test has to step the stage.
 */
using Engine.Tests;
using Wubbix.Ads;

namespace Wubbix.Tests.Advertising;

/// <summary>What the ads library adds to its plugin.</summary>
public sealed class AdsLibraryTests : StageFixture
{
    private const AdFormat Film = AdFormat.RewardedVideos, Between = AdFormat.Interstitials;

    private readonly ScriptedPlugin plugin = new();
    private readonly Configurator library;
    private readonly EarListener ear = new();

    public AdsLibraryTests()
    {
        var node = new Node("Library");
        Stage.Scenes.Lasting.Add(node);
        library = new(node, "KAds.Platforms.Android.KAdsInstanceFactory,KUAds", plugin);
        // The same listener goes to banners and films but not to interstitials, so interstitial
        // events must leave no trace in what it heard.
        library.Banners.AddListener(ear);
        library.RewardedVideos.AddListener(ear);
    }

    private static ShowParams For(string entryPoint) => new ShowParams.Builder().SetEntryPoint(entryPoint).Build();

    private int CountShows() => plugin.Calls.Count(static call => call.Method == "showAd");

    [Fact]
    public void An_ad_that_is_awaited_is_shown_once_and_only_by_the_load_that_was_asked_for()
    {
        library.Interstitials.GetAdHandler().LoadAndShowAsync(For("here"));
        plugin.FailLoad(Between);
        // The failure has already ended the request above. This load belongs to nobody, so it must
        // show nothing.
        plugin.Load(Between);
        Assert.Equal(0, CountShows());

        // The unasked load left an interstitial ready. Unless it is removed, the next call would
        // show it at once instead of waiting for a load.
        plugin.Ready.Clear();
        library.Interstitials.GetAdHandler().LoadAndShowAsync(For("here"));
        plugin.Load(Between);
        // The first load used up the waiting request, so the count stays at 1. This second one
        // only makes an ad ready, which the "at once" call then shows without a load.
        plugin.Load(Between);
        Assert.Equal(1, CountShows());

        library.Interstitials.GetAdHandler().LoadAndShowAsync(For("at once"));
        Assert.Equal(2, CountShows());

        // The show above took the ready ad, so this call has to wait. Its condition answers false
        // when the load arrives, and the count stays at 2.
        library.Interstitials.GetAdHandler().LoadAndShowAsync(For("too late"), static () => false);
        plugin.Load(Between);
        Assert.Equal(2, CountShows());
    }

    [Fact]
    public void Everyone_hears_once_of_what_their_format_can_do()
    {
        // The constructor has added this listener already; adding it again must not make it hear
        // an event twice.
        library.RewardedVideos.AddListener(ear);
        _ = (library.RewardedVideos.GetAdHandler(), library.Interstitials.GetAdHandler(), library.Banners.GetAdHandler());
        foreach (var format in Enum.GetValues<AdFormat>())
        {
            // Both events are told for each format, fitting or not. Only a film's reward and a
            // banner's expansion may be heard.
            plugin.Tell("onAdRewarded", format);
            plugin.Tell("onAdExpanded", format);
        }
        Assert.Equal(["banner expanded", "film rewarded"], ear.Heard);

        library.RewardedVideos.GetAdHandler().Dispose();
        plugin.Tell("onAdRewarded", Film);
        // Still 2, because the disposed film handler no longer passes events on, and disposing it
        // released format 4 exactly once.
        Assert.Equal(2, ear.Heard.Count);
        Assert.Equal([4], plugin.Calls.Single(static call => call.Method == "release").Arguments);
    }

    [Fact]
    public void Whoever_waits_for_the_main_thread_gets_its_failure()
    {
        var dispatcher = new CoreThreadDispatcher();
        Stage.Scenes.Lasting.Add(new Node("Dispatcher") { dispatcher });
        // InvokeAndWait holds its caller until the dispatcher gets a step, so it runs on another
        // thread while the loop below keeps stepping from this one.
        var waiting = Task.Run(() => dispatcher.InvokeAndWait(static () => throw new InvalidOperationException("broken")), TestContext.Current.CancellationToken);
        while (!waiting.IsCompleted) Step();
        // The task wraps what it threw in an AggregateException, so the dispatcher's own failure
        // is the inner one.
        Assert.Equal("broken", waiting.Exception!.InnerException!.Message);
    }

    [Fact]
    public void A_game_whose_platform_has_no_plugin_waits_for_nothing()
    {
        var platform = KAdsSDK.GetInstanceFactory("no such platform", plugin, library);
        // Forgets the calls made while setting up, so that the last check covers the two facades
        // alone.
        plugin.Calls.Clear();
        platform.BuildKAdsSdkFacade().StartMediation(new InitParameters.Builder(KAdsMediation.AdMob, policy: null).Build(), static (_, _) => { });
        Assert.False(platform.BuildKAdsAdFacade().LoadAd(Film));
        Assert.Empty(plugin.Calls);
    }

    [Fact]
    public void What_has_no_value_never_reaches_the_plugin()
    {
        library.StartKAds(new InitParameters.Builder(KAdsMediation.IronSource, new DoNotSellDataProtection(true))
            .SetBannerAdUnitIds("a", null!)
            .SetContentRating(ContentRating.T)
            .SetSegments("mtr", new Dictionary<string, string> { ["mtr"] = null! })
            .Build());
        var sent = plugin.Calls.Single(static call => call.Method == "startMediation").Arguments;
        // The first argument is the start callback, so it is skipped. The null banner id is
        // dropped, leaving only "a", and the segment whose value is null is not passed on.
        Assert.Equal([2, -1, null, 2, (string[])["a"], (string[])[], (string[])[], null, null, false, "mtr", null], sent[1..]);
        // The policy was built with true, and the plugin is told false.
        Assert.Contains(plugin.Calls, static call => call.Method == "setDoNotSellDataProtection" && call.Arguments is [false]);
    }

    private sealed class EarListener : IBannersListener, IRewardedVideosListener
    {
        public List<string> Heard { get; } = [];

        public void OnBannerExpanded(KAdsAdInfo info) => Heard.Add("banner expanded");
        public void OnRewardedVideoRewarded(KAdsAdInfo info) => Heard.Add("film rewarded");

        public void OnBannerLoaded(KAdsAdInfo info, bool isSuccess, string message) { }
        public void OnBannerShown(KAdsAdInfo info, bool isSuccess, string message) { }
        public void OnBannerDismissed(KAdsAdInfo info) { }
        public void OnBannerClicked(KAdsAdInfo info) { }
        public void OnBannerImpressionRegistered(KAdsAdInfo info, ImpressionData impression) { }
        public void OnRewardedVideoLoaded(KAdsAdInfo info, bool isSuccess, string message) { }
        public void OnRewardedVideoShown(KAdsAdInfo info, bool isSuccess, string message) { }
        public void OnRewardedVideoDismissed(KAdsAdInfo info) { }
        public void OnRewardedVideoClicked(KAdsAdInfo info) { }
        public void OnRewardedVideoImpressionRegistered(KAdsAdInfo info, ImpressionData impression) { }
    }
}
