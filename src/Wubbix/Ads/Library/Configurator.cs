using Wubbix.Ads.Platforms;

namespace Wubbix.Ads;

/// <summary>The front of the ads library: starts the plugin once, and has a list of listeners and a handler for each format.</summary>
public sealed class Configurator
{
    private readonly KAdsAdManagementAux handlers = new();
    private readonly IKAdsSdkFacade sdk;
    private readonly IKAdsAdFacade ads;
    private readonly EventReport report;
    private IConfiguratorListener? listener;
    private string userId = "";

    /// <param name="host">Its node carries what needs frames.</param>
    /// <param name="platform">Who builds the way to the plugin.</param>
    public Configurator(Node host, string platform, IJavaBridge bridge)
    {
        host.Add(Dispatcher);
        report = new(Dispatcher);
        Events = new(handlers);
        (Banners, Interstitials, RewardedVideos) = (new(this), new(this), new(this));
        var factory = KAdsSDK.GetInstanceFactory(platform, bridge, this);
        (sdk, ads) = (factory.BuildKAdsSdkFacade(), factory.BuildKAdsAdFacade());
    }

    public Banners Banners { get; }
    public Interstitials Interstitials { get; }
    public RewardedVideos RewardedVideos { get; }

    /// <summary>Where a plugin tells what happens to its ads.</summary>
    public KAdsAdEventCallback Events { get; }

    public CoreThreadDispatcher Dispatcher { get; } = new();
    public KUAdsDebug Debug { get; } = new();

    /// <summary>Who chooses among the networks; empty before the start.</summary>
    public string MediatorName => report.Mediator;

    /// <summary>Without one, nobody waits for the start.</summary>
    public void SetListener(IConfiguratorListener? listener) => this.listener = listener;

    /// <summary>The plugin, and what it tells, is written into the log.</summary>
    public bool IsLoggingEnabled() => Debug.IsLoggingEnabled;

    public void SetLoggingEnabled(bool isOn)
    {
        Debug.IsLoggingEnabled = isOn;
        sdk.SetLoggingDebug(isOn);
    }

    public void SetSafeAreaParamEnabled(bool isOn) => sdk.SetSafeAreaParam(isOn);
    public void SetPopupOverlayParamEnabled(bool isOn) => sdk.SetPopupOverlayParam(isOn);
    public void SetATTrackingAuthorized(bool isAuthorized) => sdk.SetATTrackingAuthorized(isAuthorized);
    public void SetEventReportingEnabled(bool isOn) => report.EventLogging = isOn;

    /// <summary>How the networks tell players apart whom they know by no name.</summary>
    public void SetUserId(string id)
    {
        userId = id;
        sdk.SetUserId(id);
    }

    public string GetUserId() => userId;

    /// <summary>Tells the networks what kind of player this is; before the start.</summary>
    public void SetSegment(string name, IReadOnlyDictionary<string, string> segments) => sdk.SetSegment(name, KAdsSDK.ValidateDictionary(segments));

    /// <summary>What the player has answered; holds for the ads that are asked for from now on.</summary>
    public void SetDataProtection(IDataProtection policy)
    {
        if (policy is GDPRDataProtection gdpr) sdk.SetGDPRDataProtectionPolicy(gdpr);
        if (policy is DoNotSellDataProtection sale) sdk.SetDoNotSellDataProtectionPolicy(sale);
    }

    /// <summary>Tells the team what is loaded.</summary>
    public void ShowMediationDebugger()
    {
        Log.Message($"The ad networks know this player as \"{GetUserId()}\".");
        sdk.ShowMediationDebugger();
    }

    /// <summary>The listener hears how it went; a start that has failed may be tried again.</summary>
    public void StartKAds(InitParameters parameters)
    {
        if (sdk.IsKAdsInitialized())
        {
            Log.Message($"KAds SDK has already been initialized - Mediation: {MediatorName}");
            return;
        }
        report.Mediator = KAdsUtils.GetMediationName(parameters.Mediation);
        if (parameters.TestModeDeviceIds is { } devices) sdk.SetTestMode(devices);
        SetDataProtection(parameters.Policy);
        sdk.StartMediation(parameters, (isReady, error) =>
            Dispatcher.Invoke(() => listener?.OnKadsInitialized(isReady, isReady ? null : error), runInline: true));
    }

    /// <summary>Made when first asked for.</summary>
    public KAdsAdHandler GetAdHandler(AdFormat format, IAdEvents listeners) => handlers.GetOrAddAdHandler(format, () => format == AdFormat.Banners
        ? new KAdsBannerAdHandler(ads, listeners, report, handlers)
        : new KAdsAdHandler(format, ads, listeners, report, handlers));
}
