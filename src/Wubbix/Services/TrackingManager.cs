/*
 * Filters events by name and logs those that pass. Init adds the extra names, listens for new
 * remote values and may start at once; otherwise StartMMP does so later. Events that come before
 * the start are dropped, not kept.
 */
namespace Wubbix.Services;

/// <summary>Tells the service that knows where players come from about a few chosen events. There is none here: the log has them.</summary>
public sealed class TrackingManager
{
    private readonly HashSet<string> eventsAppsflyer =
    [
        "GachaBuy5", "AdShowInterstitial", "AdShowRewarded", "AdShowBanner", "AdShowInterstitial20d1", "FirstInit", "af_purchase",
        "ad_target", "IsSenior", "ad_revenue",
    ];

    private bool isInitialized, isStarted;

    private static TrackingManager Instance => Stage.Current.One<TrackingManager>();

    public static void Init(bool start, IEnumerable<string> extraEvents)
    {
        // A second run would also subscribe to the remote values twice.
        if (Instance.isInitialized) throw new InvalidOperationException("Duplicate TrackingManager.Init() calls");
        // Must be set before StartMMP, which refuses to start without it.
        Instance.isInitialized = true;
        Instance.eventsAppsflyer.UnionWith(extraEvents);
        FirebaseHelper.RemoteConfigUpdateAction += () => UpdateTrackingConfig(false);
        if (start) StartMMP();
    }

    public static void UpdateTrackingConfig(bool forceInitIfUnavailable) => AppManager.CrashlyticsLog("Update tracking config");

    public static bool IsTrackingStatusDetermined() => true;

    public static void StartMMP()
    {
        if (Instance.isInitialized) Instance.isStarted = true;
        else Log.Error("StartMMP called before initialization");
    }

    public static void TrackEvent(string name)
    {
        // Names must match exactly, including case: "FirstInit" passes, "firstinit" doesn't.
        if (Instance.isStarted && Instance.eventsAppsflyer.Contains(name)) Log.Message("Sending tracking event: " + name);
    }
}
