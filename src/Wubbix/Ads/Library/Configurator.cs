namespace Wubbix.Ads;

/// <summary>The front of the ads library: starts the plugin once and has a handler, and a list of listeners, for each format.</summary>
public sealed class Configurator
{
    private readonly KAdsSdkFacade sdk;
    private readonly KAdsAdFacade plugin;
    private readonly CoreThreadDispatcher dispatcher = new();
    private readonly EventReport report;
    private readonly Dictionary<AdFormat, AdListeners> listeners;
    private readonly Dictionary<AdFormat, KAdsAdHandler> handlers = [];
    private string userId = "";

    /// <param name="host">Its node carries what needs frames.</param>
    public Configurator(Node host, IJavaBridge bridge)
    {
        host.Add(dispatcher);
        sdk = new(bridge);
        report = new(dispatcher);
        listeners = Enum.GetValues<AdFormat>().ToDictionary(static format => format, _ => new AdListeners(dispatcher));
        plugin = new(bridge, report, FindHandler);
    }

    public KAdsBannerAdHandler Banners => (KAdsBannerAdHandler)GetAdHandler(AdFormat.Banners);
    public KAdsAdHandler Interstitials => GetAdHandler(AdFormat.Interstitials);
    public KAdsAdHandler RewardedVideos => GetAdHandler(AdFormat.RewardedVideos);

    /// <summary>Who chooses among the networks, in the words of those who evaluate the ads; empty before the start.</summary>
    public string MediatorName => report.Mediator;

    /// <summary>The plugin, and what it tells, is written into the log.</summary>
    public bool IsLoggingEnabled => plugin.IsLoggingEnabled;

    public void SetLoggingEnabled(bool isOn)
    {
        plugin.IsLoggingEnabled = isOn;
        sdk.SetLoggingDebug(isOn);
    }

    public void SetEventReportingEnabled(bool isOn) => report.EventLogging = isOn;

    /// <summary>How the networks tell players apart whom they know by no name.</summary>
    public void SetUserId(string id)
    {
        userId = id;
        sdk.SetUserId(id);
    }

    public string GetUserId() => userId;

    /// <summary>Tells the networks what kind of player this is; before the start.</summary>
    public void SetSegment(string name, IReadOnlyDictionary<string, string> segments) => sdk.SetSegment(name, segments);

    /// <summary>Tells the team what is loaded.</summary>
    public void ShowMediationDebugger()
    {
        Log.Message($"The ad networks know this player as \"{GetUserId()}\".");
        sdk.ShowMediationDebugger();
    }

    public AdListeners GetListeners(AdFormat format) => listeners[format];

    /// <summary>Made when first asked for.</summary>
    public KAdsAdHandler GetAdHandler(AdFormat format)
    {
        lock (handlers)
        {
            if (handlers.TryGetValue(format, out var handler)) return handler;
            return handlers[format] = format == AdFormat.Banners
                ? new KAdsBannerAdHandler(plugin, listeners[format], report)
                : new KAdsAdHandler(format, plugin, listeners[format], report);
        }
    }

    /// <summary>The game needs no more ads of this format; what the plugin still tells of them is dropped.</summary>
    public void Release(AdFormat format)
    {
        plugin.Release(format);
        lock (handlers) handlers.Remove(format);
    }

    /// <param name="initialized">Called on the main thread, with the plugin's complaint if it can't start.</param>
    public void StartKAds(InitParameters parameters, Action<bool, string> initialized)
    {
        if (sdk.IsKAdsInitialized())
        {
            Log.Message($"KAds SDK has already been initialized - Mediation: {MediatorName}");
            return;
        }
        report.Mediator = GetMediationName(parameters.Mediation);
        sdk.StartMediation(parameters, (isReady, error) => dispatcher.Invoke(() => initialized(isReady, error), runInline: true));
    }

    private KAdsAdHandler? FindHandler(AdFormat format)
    {
        lock (handlers) return handlers.GetValueOrDefault(format);
    }

    private static string GetMediationName(KAdsMediation mediation) => mediation switch
    {
        KAdsMediation.AdMob => "admob",
        KAdsMediation.AppLovin => "applovin",
        _ => "ironSource",
    };
}
