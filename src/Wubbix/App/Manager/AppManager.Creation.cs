using Engine;
using Wubbix.Services;
using Wubbix.Util;

namespace Wubbix.App;

/// <summary>What happens as soon as the manager exists.</summary>
public sealed partial class AppManager
{
    private const string FirstRunTimeKey = "FirstRunTime";

    protected override void OnCreate()
    {
        CrashlyticsLog("Beginning of Awake()");
        SignalBus.Instance.Initialize();
        if (Instance is not null) Log.Error("Muliple AppManager instances detected");
        Instance = this;
        TrackingManager.UpdateTrackingConfig(false);
        CrashlyticsLog("Awake() - after UpdateTrackingConfig()");
        FirebaseHelper.Initialize(OnFirebaseInitialized);
        CrashlyticsLog("Awake() - after Init of _FirebaseHelper");
        FirebaseHelper.RemoteConfigUpdateAction += OnRemoteConfigUpdate;
        CrashlyticsLog("Awake() - after Init vars");
        ReadFirstRunTime();
        CrashlyticsLog("end of Awake()");
    }

    private static void OnFirebaseInitialized()
    {
        AnalyticsEvent("FirebaseInited");
        OutsideServices.Current.Analytics.SetUserProperty("app_version", Progress.VersionManager.CURRENT_VERSION);
    }

    private void ReadFirstRunTime()
    {
        isFirstRun = !Stage.Preferences.Has(FirstRunTimeKey);
        if (isFirstRun) GameUtils.SetPrefsDate(FirstRunTimeKey, Clock.UtcNow);
        try
        {
            firstRunTime = GameUtils.GetPrefsDate(FirstRunTimeKey, Clock.UtcNow);
        }
        catch (Exception e)
        {
            Log.Exception(e, "Invalid firstRunTime");
            firstRunTime = Clock.UtcNow;
        }
    }
}
