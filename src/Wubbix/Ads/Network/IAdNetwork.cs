namespace Wubbix.Ads;

/// <summary>Whoever serves ads. All calls come, and all answers go, on the main thread.</summary>
public interface IAdNetwork
{
    string GetName();

    /// <summary>Even what is loaded can't be shown without.</summary>
    bool NeedsInternet { get; }

    AdSegment GetSegment(AdType type);

    /// <summary>Who serves the loaded ad inside this network; none when unknown.</summary>
    string? GetMediatedNetwork(AdType type);

    /// <summary>An ad is loaded and may be shown now.</summary>
    bool IsReady(AdType type);

    /// <summary>An ad is wanted soon: begins to load one unless that is under way.</summary>
    void TryLoadByDemand(AdType type);

    /// <param name="onComplete">Called exactly once. For a banner only when it fails; otherwise it stays until it is hidden.</param>
    void Show(AdType type, Action<AdResult> onComplete, Action onClick);

    /// <summary>Every few seconds, to renew what has grown old.</summary>
    void Refresh();

    /// <summary>Hides the banner.</summary>
    /// <param name="logError">It should have been there.</param>
    void Hide(bool logError);

    void OnPause(bool isPausing);

    /// <summary>In pixels; 0 when unknown, negative for the largest so far.</summary>
    int BannerHeight();

    void LoadBanner();

    /// <summary>Ends an ad that is stuck, as if it had been closed.</summary>
    void ForceAdFinish(AdType type);
}
