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
        library = new(node, plugin);
        foreach (var format in Enum.GetValues<AdFormat>()) library.GetListeners(format).AddListener(ear);
    }

    private int CountShows() => plugin.Calls.Count(static call => call.Method == "showAd");

    [Fact]
    public void An_ad_that_is_awaited_is_shown_once_and_only_by_the_load_that_was_asked_for()
    {
        library.Interstitials.LoadAndShowAsync(new("here"));
        plugin.FailLoad(Between);
        plugin.Load(Between);
        Assert.Equal(0, CountShows());

        plugin.Ready.Clear();
        library.Interstitials.LoadAndShowAsync(new("here"));
        plugin.Load(Between);
        plugin.Load(Between);
        Assert.Equal(1, CountShows());

        library.Interstitials.LoadAndShowAsync(new("at once"));
        Assert.Equal(2, CountShows());

        library.Interstitials.LoadAndShowAsync(new("too late"), static () => false);
        plugin.Load(Between);
        Assert.Equal(2, CountShows());
    }

    [Fact]
    public void Everyone_hears_once_of_what_their_format_can_do()
    {
        library.GetListeners(Film).AddListener(ear);
        _ = (library.RewardedVideos, library.Interstitials, library.Banners);
        foreach (var format in Enum.GetValues<AdFormat>())
        {
            plugin.Tell("onAdRewarded", format);
            plugin.Tell("onAdExpanded", format);
        }
        Assert.Equal(["expanded Banners", "rewarded RewardedVideos"], ear.Heard);

        library.Release(Film);
        plugin.Tell("onAdRewarded", Film);
        Assert.Equal(2, ear.Heard.Count);
        Assert.Equal([4], plugin.Calls.Single(static call => call.Method == "release").Arguments);
    }

    [Fact]
    public void Whoever_waits_for_the_main_thread_gets_its_failure()
    {
        var dispatcher = new CoreThreadDispatcher();
        Stage.Scenes.Lasting.Add(new Node("Dispatcher") { dispatcher });
        var waiting = Task.Run(() => dispatcher.InvokeAndWait(static () => throw new InvalidOperationException("broken")), TestContext.Current.CancellationToken);
        while (!waiting.IsCompleted) Step();
        Assert.Equal("broken", waiting.Exception!.InnerException!.Message);
    }

    private sealed class EarListener : IKAdsListener
    {
        public List<string> Heard { get; } = [];

        public void OnAdLoaded(AdFormat format, KAdsAdInfo info, bool isSuccess, string message) { }
        public void OnAdShown(AdFormat format, KAdsAdInfo info, bool isSuccess, string message) { }
        public void OnAdDismissed(AdFormat format, KAdsAdInfo info) { }
        public void OnAdClicked(AdFormat format, KAdsAdInfo info) { }
        public void OnAdRewarded(AdFormat format, KAdsAdInfo info) => Heard.Add($"rewarded {format}");
        public void OnAdImpressionRegistered(AdFormat format, KAdsAdInfo info, ImpressionData impression) { }
        public void OnAdExpanded(AdFormat format, KAdsAdInfo info) => Heard.Add($"expanded {format}");
    }
}
