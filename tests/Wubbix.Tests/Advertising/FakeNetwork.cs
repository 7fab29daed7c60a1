/*
 * Gives tests an ad network whose outcome they decide. Connect places it behind AdManager by way
 * of an ApplicationHelper that hands it out; Show then records the ad and keeps its callback, and
 * End calls that with the result the test wants. Readiness is only what the test leaves in Ready,
 * as showing an ad doesn't use it up.
 */
using Wubbix.Ads;

namespace Wubbix.Tests.Advertising;

/// <summary>An ad network that does what the test wants, step by step.</summary>
internal sealed class FakeNetwork : IAdNetwork
{
    /// <summary>
    /// The callback of the latest ad that isn't a banner. It is null until one was shown, so End
    /// and ForceAdFinish need a Show first; it isn't cleared afterwards.
    /// </summary>
    private Action<AdResult>? ended;

    public HashSet<AdType> Ready { get; } = [AdType.Rewarded, AdType.Interstitial, AdType.Banner, AdType.AppOpen];
    public int Height { get; set; }
    public bool ShowThrows { get; set; }
    public List<AdType> Shown { get; } = [];
    public bool IsBannerShown { get; private set; }

    /// <summary>The ads of this stage come from here.</summary>
    public static FakeNetwork Connect(Stage stage)
    {
        var network = new FakeNetwork();
        stage.Scenes.Lasting.Add(new Node("AdManager") { new Helper(network), new AdManager() });
        AdManager.Init(isMature: true);
        return network;
    }

    /// <summary>How the ad on the screen ends.</summary>
    public void End(AdResult result) => ended!(result);

    public string GetName() => "Fake";
    public bool NeedsInternet => false;
    public AdSegment GetSegment(AdType type) => AdSegment.General;
    public string? GetMediatedNetwork(AdType type) => null;
    public bool IsReady(AdType type) => Ready.Contains(type);
    public void TryLoadByDemand(AdType type) { }

    public void Show(AdType type, Action<AdResult> onComplete, Action onClick)
    {
        // Throws before anything is noted, so Shown and the kept callback stay as they were.
        if (ShowThrows) throw new InvalidOperationException("No ad today.");
        Shown.Add(type);
        // A banner's callback is dropped, so a banner shown over a film doesn't take away the
        // film's way to end.
        if (type == AdType.Banner) IsBannerShown = true;
        else ended = onComplete;
    }

    public void Refresh() { }
    public void Hide(bool logError) => IsBannerShown = false;
    public void OnPause(bool isPausing) { }
    public int BannerHeight() => Height;
    public void LoadBanner() { }
    public void ForceAdFinish(AdType type) => ended!(AdResult.Finished);

    private sealed class Helper(FakeNetwork network) : ApplicationHelper
    {
        public override IAdNetwork GetStandardAdNetwork(bool isMature) => network;
    }
}
