/*
 * Tells analytics about one start of the game and hands back the description of the device.
 * ReportStart sets the order: it describes the start, stores the new start time, lets tracking
 * update its configuration, and only then sends the events. Flags in the preferences keep one-time
 * events from being sent again, and a comparison of versions decides whether an update is
 * reported.
 */
using System.Runtime.InteropServices;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>What analytics learn of each start.</summary>
public sealed partial class AppManager
{
    private const string LastInitTimeKey = "lastInitTime";

    /// <returns>What is said about the device.</returns>
    private Dictionary<string, object> ReportStart()
    {
        // Has to come before the next line: DescribeStart reads the stored time of the last start,
        // and once that is overwritten "daysFromLast" would be about 0.
        var appInitData = DescribeStart();
        GameUtils.SetPrefsDate(LastInitTimeKey, Clock.UtcNow);
        var generalData = DescribeDevice();
        CrashlyticsLog("InitApp() - calling UpdateTrackingConfig()");
        TrackingManager.UpdateTrackingConfig();

        // Whole hours, rounded down: 47 hours and 59 minutes are 47 and still count as the first
        // day, 48 hours don't.
        int hours = (int)Math.Floor((Clock.UtcNow - firstRunTime).TotalHours);
        if (!isFirstRun && hours is >= 24 and <= 47) SendOnce("RetentionD1", "RetentionD1Reported");
        SendOnce("FirstUsage", "FirstUsage", generalData);
        if (isFirstRun) AnalyticsEvent("OtherAppsInstalled");
        AnalyticsEvent("AppInit", appInitData, sendCountEvent: true);
        ReportUpdate();
        return generalData;
    }

    private Dictionary<string, object> DescribeStart()
    {
        var now = Clock.UtcNow;
        var last = GameUtils.GetPastDate(LastInitTimeKey, now);
        return new()
        {
            ["shareCount"] = Stage.Preferences.GetInt("ShareCount"), ["daysFromLast"] = (float)(now - last).TotalDays,
            ["version"] = VersionManager.CURRENT_VERSION, ["internet"] = OutsideServices.Current.InternetReachability.ToString(),
            ["startupTime"] = (float)Clock.Uptime,
        };
    }

    private static Dictionary<string, object> DescribeDevice() => new()
    {
        ["shaderLevel"] = 0, ["devModel"] = RuntimeInformation.OSDescription, ["graphicsDevName"] = "Skia",
        ["appVersion"] = VersionManager.CURRENT_VERSION, ["isDetailed"] = IsDetailedAnalyticsUser() ? 1 : 0,
    };

    private void ReportUpdate()
    {
        var previous = VersionManager.PREV_VERSION;
        // Compared as versions, not as text, so 1.10 is above 1.9. An equal or lower version sends
        // nothing.
        if (Version.Parse(VersionManager.CURRENT_VERSION) <= previous) return;
        AnalyticsEvent("AppUpdate", new()
        {
            ["first"] = Stage.Preferences.GetText("FirstAppVersion"), ["from"] = previous.ToString(), ["to"] = VersionManager.CURRENT_VERSION,
        });
    }

    private void SendOnce(string name, string key, Dictionary<string, object>? eventData = null)
    {
        if (Stage.Preferences.GetInt(key) != 0) return;
        AnalyticsEvent(name, eventData);
        // Set after the event, so that an exception while sending leaves the flag at 0 and a later
        // start tries again.
        Stage.Preferences.SetInt(key, 1);
    }
}
