using System.Globalization;
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Tells the service that knows where players come from about a few chosen events.</summary>
public static partial class TrackingManager
{
    private sealed class State
    {
        public readonly HashSet<string> EventsAppsflyer =
        [
            "GachaBuy5", "AdShowInterstitial", "AdShowRewarded", "AdShowBanner", "AdShowInterstitial20d1", "FirstInit", "af_purchase",
            "ad_target", "IsSenior", "ad_revenue",
        ];

        public bool IsInitialized, IsStarted;
        public Action<TrackingAuthStatus>? StatusDetermined;
    }

    private const string Service = "The attribution";

    /// <summary>The platform has told what the player wants.</summary>
    public static event Action<TrackingAuthStatus> TrackingStatusDetermined
    {
        add => Now.StatusDetermined += value;
        remove => Now.StatusDetermined -= value;
    }

    private static State Now => Stage.Current.One<State>();
    private static IAttribution Client => OutsideServices.Current.Attribution;

    /// <summary>Also starts tracking.</summary>
    public static void Init(IEnumerable<string> extraEvents)
    {
        if (Now.IsInitialized) throw new InvalidOperationException("Duplicate TrackingManager.Init() calls");
        AppManager.CrashlyticsLog("Init tracking manager");
        Now.IsInitialized = true;
        Now.EventsAppsflyer.UnionWith(extraEvents);
        FirebaseHelper.RemoteConfigUpdateAction += UpdateTrackingConfig;
        StartMMP();
    }

    /// <summary>Called again when the player has answered the gate: from then on the answer counts.</summary>
    public static void StartMMP()
    {
        if (!Now.IsInitialized) Log.Error("StartMMP called before initialization");
        else StartTracking();
    }

    public static void UpdateTrackingConfig() => AppManager.CrashlyticsLog("Update tracking config");

    /// <summary>Whoever isn't asked by the platform has nothing against it.</summary>
    public static TrackingAuthStatus GetTrackingAuthStatus() => TrackingAuthStatus.Authorized;

    public static bool IsTrackingStatusDetermined() => GetTrackingAuthStatus() != TrackingAuthStatus.NotDetermined;

    /// <summary>Asks where the platform wants it and the remote values say that it is time; who missed the gate is asked in the rooms.</summary>
    /// <returns>True while the player is being asked.</returns>
    public static bool RequestTrackingForStage(RequestStage stage)
    {
        AppManager.CrashlyticsLog($"Tracking request for stage: {stage}");
        if (AdManager.Helper.NotificationProvider is not { } provider) return false;
        var wanted = provider.GetRequestStage("TrackingRequestStage", provider.GetDefaultRequestStage());
        return wanted != provider.GetDisabledStage() && (stage == wanted || stage == provider.GetLastStageForTracking()) && RequestTracking();
    }

    /// <summary>Who has answered isn't asked again. On this platform there is nothing to ask.</summary>
    public static bool RequestTracking() => !IsTrackingStatusDetermined();

    /// <summary>The player has been asked by the platform.</summary>
    public static void ConfirmAuthenticationStatus(int answer)
    {
        var status = Enum.IsDefined((TrackingAuthStatus)answer) ? (TrackingAuthStatus)answer : TrackingAuthStatus.Error;
        AppManager.CrashlyticsLog($"Tracking auth handler, status: {status}");
        AppManager.AnalyticsEvent("TrackingAuth", new() { ["status"] = status.ToString() });
        if (status == TrackingAuthStatus.Authorized) AppManager.AnalyticsEvent("TrackingAuthApproved");
        UpdateTrackingConfig();
        Stage.Current.Preferences.SetInt("TrackingAuth", (int)status);
        Now.StatusDetermined?.Invoke(status);
    }

    /// <param name="price">Told together with the currency, and only then.</param>
    public static void TrackEvent(string name, double price = 0, string currency = "", IReadOnlyDictionary<string, string>? eventExtraData = null)
    {
        if (!Now.IsStarted || !Now.EventsAppsflyer.Contains(name)) return;
        AppManager.CrashlyticsLog("Tracking event " + name);
        var values = new Dictionary<string, string>();
        if (currency.Length > 0)
        {
            values["af_currency"] = currency;
            values["af_revenue"] = price.ToString("0.00000", CultureInfo.InvariantCulture);
            values["af_quantity"] = "1";
        }
        foreach (var (key, value) in eventExtraData ?? new Dictionary<string, string>()) values[key] = value;
        OutsideCall.Try(Service, () => Client.SendEvent(name, values));
    }

    public static void TrackPurchaseEvent(StoreProduct product) =>
        OutsideCall.Try(Service, () => Client.ReportPurchase(product.Id, product.PriceValue.ToString(CultureInfo.InvariantCulture), product.Currency));

    private static void StartTracking()
    {
        // Who hasn't told an age yet is treated like a child.
        bool isChild = !GateManager.IsAgeDetermined() || GateManager.IsCoppaChild();
        string partner = FirebaseHelper.GetString("AFShareFilter", "").Trim();
        OutsideCall.Try(Service, () => Client.SetSharing(isChild && partner.Length > 0 ? partner : null, isAnonymous: isChild));
        if (Now.IsStarted) return;
        string appId = FirebaseHelper.GetString("AttributionAppId", "local"), devKey = FirebaseHelper.GetString("AttributionKey", "local");
        if (appId.Length == 0 || devKey.Length == 0)
        {
            Log.Error("The attribution can't start: its settings AttributionAppId and AttributionKey must not be empty.");
            return;
        }
        OutsideCall.Try(Service, () => Client.Start(appId, devKey, static origin => Log.Message("AppsflyerTracking: onConversionDataSuccess: " + origin)));
        Now.IsStarted = true;
        AppManager.AnalyticsEvent("AppsflyerInit", new() { ["mtr"] = isChild ? 0 : 1 });
    }
}
