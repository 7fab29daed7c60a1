/*
 * Sets the manager up in two steps and takes its subscriptions back at the end. OnCreate connects
 * the events, starts Firebase, makes the folders for slimes and icons and reads the date of the
 * first run. OnStart prepares the services that InitApp builds on and then sets that coroutine
 * going, which carries the start on over many frames. The breadcrumbs between the steps show how
 * far a crashed start had come.
 */
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.App;

/// <summary>What happens as soon as the manager exists, and in its first frame.</summary>
public sealed partial class AppManager
{
    private const string FirstRunTimeKey = "FirstRunTime";

    /// <summary>
    /// Handed to RestoreManager in OnStart; ContinueAfterGate reads it later to see whether a
    /// restored game has to be followed.
    /// </summary>
    private readonly WubbixRestoreData restoreData = new();

    protected override void OnCreate()
    {
        CrashlyticsLog("Beginning of Awake()");
        SignalBus.Instance.Initialize();
        CanvasUtils.SetCanvas("CommonUI");
        ModalPanel.OnEnableAction += PopupOpened;
        ModalPanel.OnDisableAction += PopupClosed;
        if (Instance != this) Log.Error("Muliple AppManager instances detected");
        TrackingManager.UpdateTrackingConfig();
        CrashlyticsLog("Awake() - after UpdateTrackingConfig()");
        FirebaseHelper.Initialize(OnFirebaseInitialized);
        CrashlyticsLog("Awake() - after Init of _FirebaseHelper");
        FirebaseHelper.RemoteConfigUpdateAction += OnRemoteConfigUpdate;
        CrashlyticsLog("Awake() - after Init vars");
        MakeFolder(SlimeStorage.GetPersistentFilePath());
        CrashlyticsLog("Awake() - after making sure slimepath dir exists");
        MakeFolder(SlimeStorage.GetPersistentIconPath());
        CrashlyticsLog("Awake() - after making sure iconpath dir exists");
        ReadFirstRunTime();
        appOpenTime = Clock.UtcNow;
        CrashlyticsLog("end of Awake()");
    }

    protected override void OnStart()
    {
        CrashlyticsLog("beginning of Start()");
        TrackingManager.Init(["LevelUp5"]);
        // Times only OnStart itself, not the frames that InitApp still takes afterwards.
        var stopwatch = RealtimeStopwatch.Start();
        IAPManager.OnStoreUpdate += OnStoreUpdate;
        RestoreManager.Init(restoreData);
        GooglePlayGamesManager.Instance.Initialize();
        // Without a known age nobody is signed in here; ContinueAfterGate does it after the
        // questions, again not for children.
        if (GateManager.IsAgeDetermined() && !GateManager.IsCoppaChild()) GooglePlayGamesManager.Instance.SignIn();
        Run(InitApp());
        CrashlyticsLog("Start() after RefreshNotificationData()");
        Log.Message($"........ Slimer.Start: {stopwatch.Duration()}");
    }

    /// <summary>
    /// Mirrors the four subscriptions of OnCreate and OnStart; a new one there needs its
    /// counterpart here.
    /// </summary>
    protected override void OnDestroy()
    {
        ModalPanel.OnEnableAction -= PopupOpened;
        ModalPanel.OnDisableAction -= PopupClosed;
        FirebaseHelper.RemoteConfigUpdateAction -= OnRemoteConfigUpdate;
        IAPManager.OnStoreUpdate -= OnStoreUpdate;
    }

    private static void OnFirebaseInitialized()
    {
        // Before ready is set the day count is -1, so this event then goes out without its Days
        // value.
        AnalyticsEvent("FirebaseInited");
        OutsideServices.Current.Analytics.SetUserProperty("app_version", VersionManager.CURRENT_VERSION);
    }

    private static void MakeFolder(string path)
    {
        try { Directory.CreateDirectory(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The log says already that nothing can be saved. Whoever saves a slime later makes the folder then.
        }
    }

    private void ReadFirstRunTime()
    {
        // Has to be asked before the date is written, or no run would count as the first. Resume
        // ends the first session after a long absence, but leaves isFirstRun alone.
        isFirstRun = isFirstSession = !Stage.Preferences.Has(FirstRunTimeKey);
        if (isFirstRun) GameUtils.SetPrefsDate(FirstRunTimeKey, Clock.UtcNow);
        firstRunTime = GameUtils.GetPastDate(FirstRunTimeKey, Clock.UtcNow, complaint: "Invalid firstRunTime");
    }
}
