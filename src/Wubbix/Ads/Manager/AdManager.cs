using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>
/// Shows an ad for an occasion and tells how it ended. Features name the occasion; whether there is an ad, of which kind and from whom, is
/// decided here and in the game's <see cref="ApplicationHelper"/>.
/// </summary>
public sealed partial class AdManager : Component, IUpdated, IPaused
{
    /// <summary>Seconds of game time.</summary>
    private const double RefreshInterval = 5;

    private ApplicationHelperBase helper = null!;
    private bool isInitialized, isPlayingAd, isMature;
    private IAdNetwork? networkStandard, networkSecondary, networkCross, networkRequestCross;
    private IReadOnlyList<IAdNetwork> networks = [];
    private double lastBannerUpdateTime, lastResumeTime;

    /// <summary>An ad fills the screen.</summary>
    public static bool IsPlayingAd => Exists && Instance.isPlayingAd;

    public static bool IsInitialized => Instance.isInitialized;

    /// <summary>Somebody has asked for the ads; who only looks needn't be the first.</summary>
    public static bool Exists => Stage.Current.Scenes.Get<AdManager>() is not null;

    public static AdManager Instance => Stage.Current.Scenes.GetOrAdd<AdManager>(static () => new Node("AdManager") { new ApplicationHelper(), new AppAdManagerDebugUI(), new AdManager() });

    /// <summary>Draws the ads of those who have none of their own.</summary>
    public AdManagerDebugUI DebugUI { get; private set; } = null!;

    public static ApplicationHelperBase Helper => Instance.helper;

    /// <summary>The first call starts the ads; each one tells anew whether the player is grown up.</summary>
    public static void Init(bool isMature) => Instance.Begin(isMature);

    public static bool IsStandardAdLoaded(AdType type) => Instance is { isInitialized: true, networkStandard: { } network } && network.IsReady(type);

    /// <summary>The occasion has passed. Nothing is to be undone: an ad is never queued, and one that plays runs to its end.</summary>
    public static void Cancel(AdFlow flow) => Helper.Cancel(flow);

    public void Update()
    {
        if (!isInitialized || Clock.Time - lastBannerUpdateTime < RefreshInterval || helper.IsNoAdsEnabled) return;
        lastBannerUpdateTime = Clock.Time;
        UpdateBannerView(sendFailureEvents: false);
        foreach (var network in networks) network.Refresh();
    }

    public void OnPause(bool isPausing)
    {
        if (!isPausing)
        {
            lastResumeTime = Clock.RealTime;
            if (isInitialized) InitAds();
        }
        foreach (var network in networks) network.OnPause(isPausing);
    }

    protected override void OnCreate()
    {
        if (Stage.Scenes.Get<AdManager>() is { } other && other != this) throw new InvalidOperationException($"Multiple AdManager objects found in: {Node.Name}");
        helper = Get<ApplicationHelperBase>() ?? throw new InvalidOperationException($"expected entry not to be null: type={nameof(ApplicationHelperBase)}");
        helper.Initialize();
        DebugUI = AdManagerDebugUI.InitializeDebugUI(this, helper);
        CheckEU();
    }

    protected override void OnStart() => TellDebugSwitches();

    private void Begin(bool isPlayerMature)
    {
        isMature = isPlayerMature;
        if (isInitialized) return;
        isInitialized = true;
        MetaAdsSettings.Init();
        try
        {
            networkStandard = helper.GetStandardAdNetwork(isMature);
            networkSecondary = helper.GetSecondaryAdNetwork(isMature);
            networkCross = helper.GetCrossPromotionNetwork(isMature);
            networkRequestCross = helper.GetRequestCrossPromotionNetwork();
            networks = new[] { networkStandard, networkSecondary, networkCross, networkRequestCross }.OfType<IAdNetwork>().ToList();
        }
        finally
        {
            helper.InitAppStateChangeEvents();
            FirebaseHelper.RemoteConfigUpdateAction += RemoteSettingsUpdated;
            InitAds();
            StartPacing();
        }
    }
}
