namespace Wubbix.Ads;

/// <summary>The front of the ads library: starts the plugin once and has a handler for each format.</summary>
public sealed class Configurator
{
    private readonly KAdsSdkFacade sdk;
    private readonly CoreThreadDispatcher dispatcher = new();
    private readonly EventReport report;
    private readonly Dictionary<AdFormat, KAdsAdHandler> handlers = [];

    /// <param name="host">Its node carries what needs frames.</param>
    /// <param name="listener">Hears of the ads of all formats.</param>
    public Configurator(Node host, IJavaBridge bridge, IKAdsListener listener)
    {
        host.Add(dispatcher);
        sdk = new(bridge);
        report = new(dispatcher);
        var plugin = new KAdsAdFacade(bridge, handlers.GetValueOrDefault);
        foreach (var format in Enum.GetValues<AdFormat>()) handlers[format] = new(format, plugin, dispatcher, listener, report);
    }

    /// <summary>Who chooses among the networks, in the words of those who evaluate the ads; empty before the start.</summary>
    public string MediatorName => report.Mediator;

    public void SetLoggingEnabled(bool isOn) => sdk.SetLoggingDebug(isOn);

    /// <summary>Tells the team what is loaded.</summary>
    public void ShowMediationDebugger() => sdk.ShowMediationDebugger();

    public void SetEventReportingEnabled(bool isOn) => report.EventLogging = isOn;

    public KAdsAdHandler GetAdHandler(AdFormat format) => handlers[format];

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

    private static string GetMediationName(KAdsMediation mediation) => mediation switch
    {
        KAdsMediation.AdMob => "admob",
        KAdsMediation.AppLovin => "applovin",
        _ => "ironSource",
    };
}
