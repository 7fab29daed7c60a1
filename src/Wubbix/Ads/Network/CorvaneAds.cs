using Wubbix.App;

namespace Wubbix.Ads;

/// <summary>The network that serves the game's ads: films, ads between two screens and banners, each loaded ahead and renewed when it has grown old.</summary>
public sealed partial class CorvaneAds(bool isMature, float loadDelay, CorvaneAds.Mediation mediation, AdUnits units, IJavaBridge plugin) : Component, IAdNetwork
{
    public enum Mediation
    {
        Admob = KAdsMediation.AdMob,
        Max = KAdsMediation.AppLovin,
    }

    /// <summary>Seconds in which an ad that was accepted has to be on the screen.</summary>
    private const float LongestWaitForAd = 10;

    private readonly Dictionary<AdType, AdData> adsData = [];
    private Configurator? library;
    private bool hasRegisteredRevenue;

    public string GetName() => $"{mediation}";
    public AdSegment GetSegment(AdType type) => AdSegment.General;
    public string? GetMediatedNetwork(AdType type) => adsData.GetValueOrDefault(type)?.MediatedNetwork;

    /// <summary>A banner that is shown or hidden counts as ready.</summary>
    public bool IsReady(AdType type) =>
        adsData.ContainsKey(type) && GetHandler(type) is var handler && (handler.IsReady() || (type == AdType.Banner && (handler.IsShowing() || handler.IsHidden())));

    public void TryLoadByDemand(AdType type) { }

    public void Show(AdType type, Action<AdResult> onComplete, Action onClick)
    {
        if (!IsReady(type))
        {
            onComplete(AdResult.Failed);
            return;
        }
        var ad = adsData[type];
        (ad.ResultCallback, ad.ClickCallback) = (onComplete, onClick);
        ad.SetVisible();
        var handler = GetHandler(type);
        if (type == AdType.Banner) handler.ShowBanner("banner", new(AdManager.GetBannerPosition() == BannerPosition.Top ? BannerLayout.TopCenter : BannerLayout.BottomCenter));
        else
        {
            if (type == AdType.Interstitial) RegisterBestValue(handler.GetBestAdValue());
            handler.Show(type == AdType.Interstitial ? "interstitial" : "rewards");
            GameUtils.DelayedActionInvoke(this, () => GiveUpUnseen(ad), LongestWaitForAd);
        }
    }

    public void Refresh()
    {
        float limit = FirebaseHelper.GetFloat("AdExpirationMinutes", 8);
        foreach (var (type, ad) in adsData)
        {
            double age = (Clock.UtcNow - ad.InitTime).TotalMinutes;
            if (ad.IsVisible || age <= limit || !IsReady(type)) continue;
            Log.Message($"Reloading ad of type: {type}, ad Age: {age}");
            DelayedFinalizeAndReload(ad);
        }
    }

    public void Hide(bool logError)
    {
        if (adsData.GetValueOrDefault(AdType.Banner) is not { IsVisible: true } banner) return;
        GetHandler(AdType.Banner).HideBanner();
        banner.SetHidden();
    }

    public void OnPause(bool isPausing) { }

    public int BannerHeight() => MeasureBanner(Stage.Screen);

    public void LoadBanner()
    {
        if (adsData.ContainsKey(AdType.Banner)) Load(AdType.Banner);
    }

    public void ForceAdFinish(AdType type)
    {
        if (!adsData.TryGetValue(type, out var ad)) return;
        ad.Result = AdResult.Finished;
        DelayedFinalizeAndReload(ad);
    }

    /// <summary>In pixels. Banners are as wide as the screen and 50 to 90 units high; a unit is the 160th part of an inch.</summary>
    public static int MeasureBanner(Screen screen)
    {
        float unit = screen.Dpi / 160, height = .15f * screen.Width / unit;
        return (int)MathF.Ceiling(unit * (Math.Clamp(height, 50, 90) + 2));
    }

    private KAdsAdHandler GetHandler(AdType type) => library!.GetAdHandler(type switch
    {
        AdType.Banner => AdFormat.Banners,
        AdType.Interstitial => AdFormat.Interstitials,
        _ => AdFormat.RewardedVideos,
    });

    private void Load(AdType type)
    {
        if (GetHandler(type).IsLoading()) return;
        adsData[type] = new(type);
        GetHandler(type).Preload();
    }

    private void GiveUpUnseen(AdData ad)
    {
        if (ad is { HasAnswered: false, ResultCallback: not null }) Finalize(ad);
    }

    private void DelayedFinalizeAndReload(AdData ad, float delay = 0) =>
        MainThreadDispatcher.RunOnMainThread(() => GameUtils.DelayedActionInvoke(this, () => Finalize(ad), delay));

    /// <summary>Tells how the ad has ended, once, and loads the next one.</summary>
    private void Finalize(AdData ad)
    {
        if (adsData[ad.Type] != ad) return;
        ad.SetHidden();
        var ended = ad.ResultCallback;
        ad.ResultCallback = null;
        try { ended?.Invoke(ad.Result); }
        finally { Load(ad.Type); }
    }
}
