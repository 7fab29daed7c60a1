using System.Globalization;

namespace Wubbix.Services;

/// <summary>Tells the service that knows where players come from about a few chosen events.</summary>
public static partial class TrackingManager
{
    private sealed class State
    {
        public readonly AppsflyerTracking Appsflyer = new();
        public readonly HashSet<string> EventsAll = [], EventsAppsflyer =
        [
            "GachaBuy5", "AdShowInterstitial", "AdShowRewarded", "AdShowBanner", "AdShowInterstitial20d1", "FirstInit", "af_purchase",
            "ad_target", "IsSenior", "ad_revenue",
        ];

        public bool IsInitialized;
        public Action<TrackingAuthStatus>? StatusDetermined;
    }

    private static State Now => Stage.Current.One<State>();

    /// <summary>What is told to any service that follows players.</summary>
    public static ISet<string> EventsAll => Now.EventsAll;

    /// <summary>What the attribution service is told. Whoever adds to it later adds to <see cref="EventsAll"/>, too.</summary>
    public static ISet<string> EventsAppsflyer => Now.EventsAppsflyer;

    /// <summary>Also starts tracking.</summary>
    public static void Init(IEnumerable<string> extraEvents)
    {
        if (Now.IsInitialized) throw new InvalidOperationException("Duplicate TrackingManager.Init() calls");
        AppManager.CrashlyticsLog("Init tracking manager");
        Now.IsInitialized = true;
        EventsAppsflyer.UnionWith(extraEvents);
        EventsAll.UnionWith(EventsAppsflyer);
        FirebaseHelper.RemoteConfigUpdateAction += UpdateTrackingConfig;
        SignalBus.Instance.AddListener<PrivacyAnsweredSignal>(static _ => AppsflyerTracking.TellSharing());
        Now.Appsflyer.Initialize(
            FirebaseHelper.GetString("AttributionAppId", "local"), FirebaseHelper.GetString("AttributionKey", "local"), start: true, waitForATT: !IsTrackingStatusDetermined());
    }

    /// <summary>Called again when the ads are there: a service that couldn't start gets another chance.</summary>
    public static void StartMMP()
    {
        if (!Now.IsInitialized) Log.Error("StartMMP called before initialization");
        else Now.Appsflyer.StartTracking(waitForATT: !IsTrackingStatusDetermined());
    }

    public static void UpdateTrackingConfig() => AppManager.CrashlyticsLog("Update tracking config");

    /// <param name="price">Told together with the currency, and only then.</param>
    public static void TrackEvent(string name, double price = 0, string currency = "", IReadOnlyDictionary<string, string>? eventExtraData = null)
    {
        if (!EventsAll.Contains(name)) return;
        AppManager.CrashlyticsLog("Tracking event " + name);
        if (!EventsAppsflyer.Contains(name)) return;
        var values = new Dictionary<string, string>();
        if (currency.Length > 0)
        {
            values["af_currency"] = currency;
            values["af_revenue"] = price.ToString("0.00000", CultureInfo.InvariantCulture);
            values["af_quantity"] = "1";
        }
        foreach (var (key, value) in eventExtraData ?? new Dictionary<string, string>()) values[key] = value;
        Now.Appsflyer.SendEvent(name, values);
    }

    public static void TrackPurchaseEvent(StoreProduct product) =>
        AppsflyerTracking.ReportPurchase(product.Id, product.PriceValue.ToString(CultureInfo.InvariantCulture), product.Currency);
}
