/*
 * Tells subscribers once that the ads are ready, and answers for ads with TestAd. Building an
 * instance turns on a Readiness shared through the stage, so further instances in the same stage
 * change nothing.
 */
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>The library behind the ads.</summary>
public sealed class CorvaneAds : IAdNetwork
{
    private sealed class Readiness
    {
        public Action? Ready;
        public bool IsReady;
    }

    public CorvaneAds()
    {
        if (State.IsReady) return;
        // Set before the handlers run, so that one which subscribes from within another is called
        // at once.
        State.IsReady = true;
        State.Ready?.Invoke();
    }

    /// <summary>Raised once. Who comes late is told at once.</summary>
    public static event Action OnKAdsReady
    {
        add
        {
            if (State.IsReady) value();
            else State.Ready += value;
        }
        remove => State.Ready -= value;
    }

    private static Readiness State => Stage.Current.One<Readiness>();

    public string GetName() => "Admob";
    public AdSegment GetSegment(AdType type) => AdSegment.General;
    public string? GetMediatedNetwork(AdType type) => null;
    /// <summary>
    /// The two kinds form one pattern, so the check for trouble applies to both; banners and
    /// app-open ads are never ready here.
    /// </summary>
    public bool IsReady(AdType type) => type is AdType.Interstitial or AdType.Rewarded && AdManager.Trouble != Trouble.NeverAnswers;
    public void TryLoadByDemand(AdType type) { }

    public void Show(AdType type, Action<AdResult> onComplete, Action onClick)
    {
        if (!IsReady(type) || AdManager.Trouble == Trouble.Fails) onComplete(AdResult.Failed);
        else TestAd.Show(type, onComplete);
    }

    public void Refresh() { }
    public void Hide(bool logError) { }
    public void OnPause(bool isPausing) { }
    public int BannerHeight() => 0;
    public void LoadBanner() { }
    public void ForceAdFinish(AdType type) { }
}
