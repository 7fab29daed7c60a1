using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>
/// Asks an ad network directly, without a mediation, and can also greet players who come back. The game uses <see cref="CorvaneAds"/>; whoever
/// has a client for such a network connects it to <see cref="OutsideServices.DirectAds"/> and names this class in <see cref="ApplicationHelper"/>.
/// </summary>
public sealed partial class AdmobAds(bool isMature, float loadDelay, AdUnits units) : LoadingAdNetwork
{
    /// <summary>Hours after which an ad that greets players has grown old.</summary>
    private const double AppOpenLifetime = 4;

    /// <summary>Hours after which an ad counts as the first one again.</summary>
    private const double FirstAgainAfter = 2;

    /// <summary>Seconds; below it a delay for testers isn't worth a wait.</summary>
    private const float ShortestTestDelay = .1f;

    /// <summary>Seconds in which ads wait for word of whether the player's consent is needed.</summary>
    private const float LongestConsentWait = 10;

    private readonly Dictionary<AdType, IDirectAd> clientAds = [];
    private readonly Dictionary<AdType, DateTime> lastShowTimes = [];
    private double startTime;

    /// <summary>With sample ads, which are always there and earn nothing.</summary>
    public AdmobAds(bool isMature, float loadDelay) : this(isMature, loadDelay, AdNetworkSettings.Current.Sample) { }

    public override string GetName() => "AdMob";
    public override string GetMediatedNetwork(AdType type) => base.GetMediatedNetwork(type) ?? "Unknown";

    /// <summary>A banner is made when one is first asked for.</summary>
    public override bool IsReady(AdType type)
    {
        if (type == AdType.Banner && !AdsData.ContainsKey(type)) LoadBanner();
        if (!AdsData.TryGetValue(type, out var ad) || !clientAds.TryGetValue(type, out var clientAd)) return false;
        return type switch
        {
            AdType.Banner => ad.IsReady,
            AdType.AppOpen => clientAd.CanShow && (Clock.UtcNow - ad.InitTime).TotalHours < AppOpenLifetime,
            _ => clientAd.CanShow,
        };
    }

    public override void TryLoadByDemand(AdType type)
    {
        if (type == AdType.Rewarded && !AdsData.ContainsKey(type)) Load(type);
    }

    public override void Show(AdType type, Action<AdResult> onComplete, Action onClick)
    {
        if (!IsReady(type))
        {
            Log.Error($"Ad not ready: {type}");
            onComplete(AdResult.Failed);
            return;
        }
        var ad = AdsData[type];
        if (type != AdType.Banner) ad.ResultCallback = onComplete;
        ad.SetVisible();
        lastShowTimes[type] = ad.ShowTime;
        clientAds[type].Show();
    }

    public override void Hide(bool logError)
    {
        if (clientAds.TryGetValue(AdType.Banner, out var view)) view.Hide();
        if (AdsData.TryGetValue(AdType.Banner, out var banner)) banner.SetHidden();
        else if (logError) Log.Error("Missing Banner type in adData");
    }

    public override int BannerHeight() => clientAds.TryGetValue(AdType.Banner, out var view) ? (int)MathF.Round(view.Height) : 0;

    public override void LoadBanner() => Load(AdType.Banner);

    protected override void OnStart()
    {
        startTime = Clock.Time;
        Stage.One<DirectAdStart>().WhenReady(!isMature, isMature ? ReadContentRating() : ContentRating.G, LoadFirstAds);
    }

    protected override void ReloadAd(AdType type)
    {
        if (clientAds.Remove(type, out var old)) old.Destroy();
        AdsData.Remove(type);
        if (type != AdType.Banner) Preload(type);
    }

    private static ContentRating ReadContentRating()
    {
        string rating = FirebaseHelper.GetString("AdmobMtrContentRating", "G");
        if (Enum.GetNames<ContentRating>().Contains(rating)) return Enum.Parse<ContentRating>(rating);
        Log.Error($"Error in remote config for MaxAdContentRating, value should be G/PG/T/MA, is {rating}");
        return ContentRating.G;
    }

    private void LoadFirstAds()
    {
        float delay = MathF.Max(0, loadDelay - (float)(Clock.Time - startTime));
        Load(AdType.AppOpen);
        GameUtils.DelayedActionInvoke(this, () => Preload(AdType.Rewarded), delay);
        GameUtils.DelayedActionInvoke(this, () => Preload(AdType.Interstitial), delay + .2f);
    }

    /// <summary>Films are loaded for everyone, for those who have watched one before, or only when one is wanted.</summary>
    private void Preload(AdType type)
    {
        bool isWanted = type != AdType.Rewarded || FirebaseHelper.GetInt("LoadByDemandRewarded", 0) switch
        {
            1 => false,
            2 => AdManager.UserRVCount > 0,
            _ => true,
        };
        if (isWanted) Load(type);
    }

    private void Load(AdType type)
    {
        if (MustWaitForConsent())
        {
            if (type != AdType.Banner) DelayedFinalizeAndReload(AdsData[type] = new(type), LongestConsentWait);
            return;
        }
        var ad = AdsData[type] = new(type) { Segment = IsFirst(type) ? AdSegment.First : AdSegment.General };
        float delay = AdManager.DEBUG_ADS_USE_TEST_ADS ? FirebaseHelper.GetFloat("AdEditorLoadDelay", 0) : 0;
        if (delay < ShortestTestDelay)
        {
            Request(ad);
            return;
        }
        Log.Warning($"For testers, {type} begins to load only after {delay} s.");
        GameUtils.DelayedActionInvoke(this, () => Request(ad), delay);
    }

    private void Request(AdData ad)
    {
        if (clientAds.Remove(ad.Type, out var previous))
        {
            Log.Error($"Previous {ad.Type} was not destroyed!");
            previous.Destroy();
        }
        var listener = new Listener(this, ad);
        clientAds[ad.Type] = ad.Type == AdType.Banner
            ? Client.LoadBanner(units.Banner, DescribePlayer(), AdManager.GetBannerPosition(), FirebaseHelper.GetBool("UseAdaptiveAnchorBanner", true), listener)
            : Client.Load(ad.Type, GetUnit(ad.Type), DescribePlayer(), listener);
    }

    private static IDirectAdClient Client => OutsideServices.Current.DirectAds!;

    private bool MustWaitForConsent() =>
        AdManager.GetUserEUStatus() == AdManager.EUStat.Waiting && Clock.Time - startTime < LongestConsentWait;

    private bool IsFirst(AdType type) => !lastShowTimes.TryGetValue(type, out var last) || (Clock.UtcNow - last).TotalHours >= FirstAgainAfter;

    private string GetUnit(AdType type) => type switch
    {
        AdType.Rewarded => units.Rewarded,
        AdType.AppOpen => units.AppOpen ?? "",
        _ => units.InterstitialExperiment is { } experiment && AdManager.IsExperiment(type) ? experiment : units.Interstitial,
    };

    private static Dictionary<string, string> DescribePlayer()
    {
        var extras = new Dictionary<string, string>();
        if (!AdManager.IsGDPRPersonalizationApproved()) extras["npa"] = "1";
        if (AdManager.RequireRDP() && AdManager.IsAskedRDP()) extras["rdp"] = "1";
        return extras;
    }
}
