using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Starts the attribution service and tells it how far it may go with this player.</summary>
internal sealed class AppsflyerTracking : IAttributionListener
{
    private const string Service = "The attribution";

    private string appId = "", devKey = "";
    private bool sdkStarted;

    /// <summary>The service tells more than it does for players.</summary>
    public static bool DEBUG_APPSFLYER_NETWORK => FirebaseHelper.GetBool("TestAttribution", false);

    /// <summary>Tracking is wanted; the service itself may still wait for the player's permission.</summary>
    public bool IsStarted { get; private set; }

    /// <summary>Who hasn't told an age yet is treated like a child.</summary>
    private static bool IsChild => !GateManager.IsAgeDetermined() || GateManager.IsCoppaChild();

    private static IAttribution Client => OutsideServices.Current.Attribution;

    /// <param name="devKey">Opens our account there: never for the log.</param>
    public void Initialize(string appId, string devKey, bool start, bool waitForATT)
    {
        (this.appId, this.devKey) = (appId, devKey);
        OutsideCall.Try(Service, static () => Client.SetDebug(DEBUG_APPSFLYER_NETWORK));
        if (start) StartTracking(waitForATT);
    }

    /// <summary>The less is told of players the younger they are, and of those who don't want ads picked for them.</summary>
    public static void TellSharing()
    {
        bool isReserved = IsChild || !AdManager.MayPickAds();
        string partner = FirebaseHelper.GetString("AFShareFilter", "").Trim();
        OutsideCall.Try(Service, () => Client.SetSharing(isReserved && partner.Length > 0 ? partner : null, isAnonymous: isReserved));
    }

    /// <summary>May be called again.</summary>
    /// <param name="waitForATT">The platform still asks the player; <see cref="StartClient"/> follows after the answer.</param>
    public void StartTracking(bool waitForATT)
    {
        if (appId.Length == 0 || devKey.Length == 0)
        {
            Log.Error(appId.Length == 0
                ? "AppsflyerTracking: ios application id is missing! Its setting is AttributionAppId."
                : "AppsflyerTracking: devkey field is missing! Its setting is AttributionKey.");
            return;
        }
        TellSharing();
        if (!IsStarted)
        {
            IsStarted = true;
            AppManager.AnalyticsEvent("AppsflyerInit", new() { ["mtr"] = IsChild ? 0 : 1 });
            Log.Message($"Tracking starts. Child: {IsChild}, waiting for a permission: {waitForATT}");
        }
        if (!waitForATT) StartClient();
    }

    /// <summary>A service that fails gets another chance with the next call.</summary>
    public void StartClient()
    {
        if (!IsStarted || sdkStarted) return;
        sdkStarted = OutsideCall.Try(Service, fallback: false, () =>
        {
            Client.Start(appId, devKey, this);
            return true;
        });
        if (DEBUG_APPSFLYER_NETWORK) DebugPanel.ShowDevAlert("Appsflyer debug is on");
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values)
    {
        if (sdkStarted) OutsideCall.Try(Service, () => Client.SendEvent(name, values));
    }

    public static void ReportPurchase(string productId, string price, string currency) => OutsideCall.Try(Service, () => Client.ReportPurchase(productId, price, currency));

    void IAttributionListener.OnLaunched(int status, string? error) => Log.Message($"AppsflyerTracking: launched with status {status}, error: {error ?? "none"}");
    void IAttributionListener.OnConversionDataSuccess(string origin) => Log.Message("AppsflyerTracking: onConversionDataSuccess: " + origin);
    void IAttributionListener.OnConversionDataFail(string error) => Log.Message("AppsflyerTracking: onConversionDataFail: " + error);
}
