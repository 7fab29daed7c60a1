using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>A network that keeps an ad of each kind loaded: tells once how it has ended, loads the next one, and renews what has grown old.</summary>
public abstract class LoadingAdNetwork : Component, IAdNetwork
{
    /// <summary>The latest ad of each kind, from the moment it begins to load.</summary>
    protected Dictionary<AdType, AdData> AdsData { get; } = [];

    public virtual bool NeedsInternet => true;
    public abstract string GetName();
    public AdSegment GetSegment(AdType type) => AdsData.GetValueOrDefault(type)?.Segment ?? AdSegment.General;
    public virtual string? GetMediatedNetwork(AdType type) => AdsData.GetValueOrDefault(type)?.MediatedNetwork;
    public abstract bool IsReady(AdType type);
    public abstract void TryLoadByDemand(AdType type);
    public abstract void Show(AdType type, Action<AdResult> onComplete, Action onClick);
    public abstract void Hide(bool logError);
    public void OnPause(bool isPausing) { }
    public abstract int BannerHeight();
    public abstract void LoadBanner();

    public void Refresh()
    {
        float limit = FirebaseHelper.GetFloat("AdExpirationMinutes", 8);
        foreach (var (type, ad) in AdsData)
        {
            double age = (Clock.UtcNow - ad.InitTime).TotalMinutes;
            if (ad.IsVisible || age <= limit || !IsReady(type)) continue;
            Log.Message($"Reloading ad of type: {type}, ad Age: {age}");
            RenewUnlessSeen(ad);
        }
    }

    public void ForceAdFinish(AdType type)
    {
        if (!AdsData.TryGetValue(type, out var ad)) return;
        ad.Result = AdResult.Finished;
        DelayedFinalizeAndReload(ad);
    }

    /// <summary>The ad is over and done with; the next one may be loaded.</summary>
    protected abstract void ReloadAd(AdType type);

    /// <param name="delay">Seconds.</param>
    protected void DelayedFinalizeAndReload(AdData ad, float delay = 0) =>
        MainThreadDispatcher.RunOnMainThread(() => GameUtils.DelayedActionInvoke(this, () => FinalizeAdAndReload(ad), delay));

    /// <summary>Loads another one in its place, unless it is on the screen by then: that one ends by itself.</summary>
    /// <param name="delay">Seconds.</param>
    protected void RenewUnlessSeen(AdData ad, float delay = 0) => MainThreadDispatcher.RunOnMainThread(() => GameUtils.DelayedActionInvoke(this, () =>
    {
        if (!ad.IsVisible) FinalizeAdAndReload(ad);
    }, delay));

    /// <summary>What comes too late, about an ad that has been replaced, changes nothing.</summary>
    protected void FinalizeAdAndReload(AdData ad)
    {
        if (AdsData.GetValueOrDefault(ad.Type) != ad) return;
        ad.SetHidden();
        var ended = ad.ResultCallback;
        ad.ResultCallback = null;
        try { ended?.Invoke(ad.Result); }
        finally { ReloadAd(ad.Type); }
    }

    /// <summary>Seconds until a load that failed is tried again.</summary>
    protected static float ReadFailDelay() =>
        FirebaseHelper.GetFloat(OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable ? "AdFailDelayNoInternet" : "AdFailDelay", 60);
}
