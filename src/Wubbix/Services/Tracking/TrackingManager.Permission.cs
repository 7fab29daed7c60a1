using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Whether the player may be tracked, where the platform asks that.</summary>
public static partial class TrackingManager
{
    /// <summary>The platform has told what the player wants.</summary>
    public static event Action<TrackingAuthStatus> TrackingStatusDetermined
    {
        add => Now.StatusDetermined += value;
        remove => Now.StatusDetermined -= value;
    }

    /// <summary>Whoever isn't asked by the platform has nothing against it.</summary>
    public static TrackingAuthStatus GetTrackingAuthStatus() => TrackingAuthStatus.Authorized;

    public static bool IsTrackingStatusDetermined() => GetTrackingAuthStatus() != TrackingAuthStatus.NotDetermined;

    /// <summary>Asks when the remote values say that it is time; who missed the gate is asked in the rooms.</summary>
    /// <returns>True while the player is being asked.</returns>
    public static bool RequestTrackingForStage(RequestStage stage)
    {
        AppManager.CrashlyticsLog($"Tracking request for stage: {stage}");
        if (AdManager.Helper.NotificationProvider is not { } provider) return false;
        var wanted = provider.GetRequestStage("TrackingRequestStage", provider.GetDefaultRequestStage());
        return wanted != provider.GetDisabledStage() && (stage == wanted || stage == provider.GetLastStageForTracking()) && RequestTracking();
    }

    public static bool RequestTracking() => TrackingHelper.Instance.RequestIDFA(ConfirmAuthenticationStatus);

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
        Now.Appsflyer.StartClient();
    }
}
