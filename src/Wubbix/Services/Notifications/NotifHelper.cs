namespace Wubbix.Services;

/// <summary>Calls the player back: whoever leaves gets reminders, whoever returns has none left.</summary>
public sealed partial class NotifHelper : Component, IUpdated, IPaused
{
    private const string CHANNEL_ID = "NQRV", REGISTERED_KEY = "NotificationsRegistered", NOTIFICATIONS_IDS_KEY = "NotificationIDs";

    private readonly List<int> notificationIds = [];

    public static NotifHelper? Instance => Stage.Current.Scenes.Get<NotifHelper>();

    private static INotifications Client => OutsideServices.Current.Notifications;

    protected override void OnCreate()
    {
        AppManager.CrashlyticsLog("NotifHelper - InitNotificationChannel()");
        OutsideCall.Try("Reminders", static () => Client.Register(new(CHANNEL_ID, "Tessivo Notifications", "Tessivo Notifications")));
    }

    protected override void OnStart() => ComeBack();

    public void OnPause(bool isPaused)
    {
        if (isPaused) Leave();
        else ComeBack();
    }

    // ---- permissions

    /// <returns>True while the player is still being asked.</returns>
    public static bool RequestAllPermissionsForStage(RequestStage stage)
    {
        bool mayTrack = !GateManager.IsAgeDetermined() || GateManager.IsSenior() && GateManager.IsGDPRPersonalizationApproved();
        bool isAsking = mayTrack && TrackingManager.RequestTrackingForStage(stage);
        RegisterNotificationsForStage(stage);
        return isAsking;
    }

    /// <summary>The player has been asked about notifications.</summary>
    public static bool IsNotificationRegistered() => Stage.Current.Preferences.GetInt(REGISTERED_KEY) > 0;

    /// <summary>Who should have been asked at the gate is asked at the next occasion.</summary>
    private static void RegisterNotificationsForStage(RequestStage stage)
    {
        var wanted = GetRequestStage("NotificationRequestStage", GetDefaultRequestStage());
        if (stage == wanted || wanted == GetDefaultRequestStage()) RegisterNotifications();
    }

    private static void RegisterNotifications()
    {
        if (IsNotificationRegistered()) return;
        Stage.Current.Preferences.SetInt(REGISTERED_KEY, 1);
        OutsideCall.Try("The permission for reminders", () => _ = Client.RequestPermissionAsync());
    }

    internal static RequestStage GetDisabledStage() => RequestStage.Disabled;
    internal static RequestStage GetDefaultRequestStage() => RequestStage.GateClose;
    internal static RequestStage GetLastStageForTracking() => RequestStage.TabChange;

    /// <summary>When the remote values want the player to be asked for something.</summary>
    internal static RequestStage GetRequestStage(string sourceName, RequestStage defaultValue)
    {
        string text = FirebaseHelper.GetString(sourceName, defaultValue.ToString());
        if (Enum.TryParse(text, out RequestStage stage)) return stage;
        Log.Error($"Unsupported {sourceName}: {text}");
        return defaultValue;
    }
}
