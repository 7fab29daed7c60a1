using Wubbix.Services;

namespace Wubbix.App;

/// <summary>Hands a picture and a text of the game to others, and counts it.</summary>
public sealed partial class AppManager
{
    private sealed record PreparedShare(string ImagePath, string EventName, string Message, string MessengerMessage, Dictionary<string, object> MoreAnalytics);

    private PreparedShare share = new("", "", "", "", []);

    /// <summary>The game's own page, which also leads on to gifts.</summary>
    public static string PageLink => FirebaseHelper.GetString("SlimePageLink", "https://wubbix.example/slime");

    /// <summary>Prepares what the next share sends.</summary>
    /// <param name="imageFname">A file in the player's data folder; empty for none.</param>
    public static void InitShare(string imageFname, string analyticsEventName, string message, string fbMsgrMessage = "", Dictionary<string, object>? moreAnalytics = null)
    {
        CrashlyticsLog("Preparing to share: " + analyticsEventName);
        if (Instance is not { } app) return;
        string path = imageFname.Length > 0 ? Path.Combine(Stage.Current.DataFolder, imageFname) : "";
        app.share = new(path, analyticsEventName, message, fbMsgrMessage.Length > 0 ? fbMsgrMessage : message, moreAnalytics ?? []);
    }

    public static string GetShareImagePath() => Instance?.share.ImagePath ?? "";

    /// <param name="shareType">The button that the player pressed.</param>
    /// <returns>Where the share went; "Cancel:..." when it didn't.</returns>
    public static string OnShareRecording(string shareType)
    {
        CrashlyticsLog("Sharing: " + shareType);
        if (Instance is not { share: var share }) return "Cancel:" + shareType;
        bool isShared = NativeShare.Share(shareType == "FBMessenger" ? share.MessengerMessage : share.Message, share.ImagePath, "", "");
        string outcome = (isShared ? "AndroidGuess." : "Cancel:") + shareType;
        RecordShareHandler(shareType, outcome);
        return outcome;
    }

    /// <summary>Old players always had it; others must be grown up while the links out of the game are hidden.</summary>
    public static bool IsSharingEnabled() =>
        VersionManager.IsFirstVersionBefore("2.00") || !FirebaseHelper.GetBool("ShareHideMtrLinks", true)
        || (GateManager.IsAgeDetermined() && GateManager.IsSenior());

    /// <param name="message">Where the share went; "Cancel:..." when it didn't.</param>
    public static void RecordShareHandler(string shareType, string message)
    {
        Log.Message("Record share finished: " + message);
        if (Instance is not { share: var share } || message.StartsWith("Cancel:", StringComparison.Ordinal)) return;
        string target = message.ToLowerInvariant();
        bool isSave = target.EndsWith("savetocameraroll", StringComparison.Ordinal) || target.EndsWith("savetodevice", StringComparison.Ordinal);
        var values = new Dictionary<string, object>
        {
            ["ShareButtonType"] = shareType, ["shareTarget"] = message,
            ["shareCount"] = CountUp("ShareCount", 1), ["shareExCount"] = CountUp("ShareExCount", isSave ? 0 : 1),
        };
        foreach (var (key, value) in share.MoreAnalytics) values.Add(key, value);
        AnalyticsEvent(share.EventName, values);
        if (!isSave) AnalyticsEvent(share.EventName + "Ex", values, sendCountEvent: true);
    }

    public static void OpenStoreLink() => NativeShare.OpenAppstorePage("", Game.Name.ToLowerInvariant());

    private static int CountUp(string key, int by)
    {
        int count = Stage.Current.Preferences.GetInt(key) + by;
        Stage.Current.Preferences.SetInt(key, count);
        return count;
    }
}
