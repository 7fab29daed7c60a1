/*
 * Registers the reminder channel on creation, then hands start and resume to ComeBack and pause to
 * Leave. The permission questions form a second path: RequestAllPermissionsForStage asks about
 * tracking first and then lets the component of the current stage ask about notifications. Remote
 * values name the stage for that second question, and a flag in the preferences keeps it from
 * being put twice.
 */
namespace Wubbix.Services;

/// <summary>Calls the player back: whoever leaves gets reminders, whoever returns has none left.</summary>
public sealed partial class NotifHelper : Component, INotificationProvider, IUpdated, IPaused
{
    private const string CHANNEL_ID = "NQRV", REGISTERED_KEY = "NotificationsRegistered", NOTIFICATIONS_IDS_KEY = "NotificationIDs";
    /// <summary>
    /// Frames left between the tracking question and the one about notifications. Where no tracking
    /// question is shown, the delay is 0.
    /// </summary>
    private const int FramesBetweenQuestions = 10;

    private readonly List<int> notificationIds = [];

    public static NotifHelper? Instance => Stage.Current.Scenes.Get<NotifHelper>();

    /// <summary>
    /// Looked up at each use, so a client that is exchanged in OutsideServices counts from the next
    /// call on.
    /// </summary>
    private static INotifications Client => OutsideServices.Current.Notifications;

    protected override void OnCreate()
    {
        AppManager.CrashlyticsLog("NotifHelper - InitNotificationChannel()");
        // A refusal ends up as a warning in the log, so the component is still created when the
        // device takes no channel.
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
        // The && binds first: an undetermined age is enough by itself, while a determined one
        // needs both the senior age and the approved personalization. Otherwise the tracking
        // manager isn't called at all, and the result is false.
        bool mayTrack = !GateManager.IsAgeDetermined() || GateManager.IsSenior() && GateManager.IsGDPRPersonalizationApproved();
        bool isAsking = mayTrack && TrackingManager.RequestTrackingForStage(stage);
        // One question after the other.
        if (Instance is { } asker) GameUtils.DelayedFrameActionInvoke(asker, () => asker.RegisterNotificationsForStage(stage), isAsking ? FramesBetweenQuestions : 0);
        return isAsking;
    }

    /// <summary>The player has been asked about notifications.</summary>
    public static bool IsNotificationRegistered() => Stage.Current.Preferences.GetInt(REGISTERED_KEY) > 0;

    public RequestStage GetRequestStage(string sourceName, RequestStage defaultValue)
    {
        string text = FirebaseHelper.GetString(sourceName, defaultValue.ToString());
        // Names must match in case, and a number parses too. Text that fits neither is logged and
        // gives the default.
        if (Enum.TryParse(text, out RequestStage stage)) return stage;
        Log.Error($"Unsupported {sourceName}: {text}");
        return defaultValue;
    }

    public RequestStage GetDisabledStage() => RequestStage.Disabled;
    public RequestStage GetDefaultRequestStage() => RequestStage.GateClose;
    public RequestStage GetLastStageForTracking() => RequestStage.TabChange;

    /// <summary>Who should have been asked at the gate is asked at the next occasion.</summary>
    private void RegisterNotificationsForStage(RequestStage stage)
    {
        var wanted = GetRequestStage("NotificationRequestStage", GetDefaultRequestStage());
        // With the default, GateClose, as the wanted stage, any stage leads to the question. With
        // another, only that one does: if TabChange is wanted, a call for GateClose does nothing.
        if (stage == wanted || wanted == GetDefaultRequestStage()) RegisterNotifications();
    }

    /// <summary>Once in a player's life. The device knows the answer.</summary>
    private static async void RegisterNotifications()
    {
        if (IsNotificationRegistered()) return;
        // Set before the wait, so that a second call returns at once while the question is open. A
        // request that fails isn't repeated either.
        Stage.Current.Preferences.SetInt(REGISTERED_KEY, 1);
        try
        {
            // Nobody awaits an async void method, so an exception must be caught here; it would
            // otherwise surface outside the reach of the caller.
            await Client.RequestPermissionAsync();
        }
        catch (Exception e)
        {
            Log.Warning($"Nobody can be asked about reminders. {e.Message}");
        }
    }
}
