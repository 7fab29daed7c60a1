namespace Wubbix.App;

/// <summary>Which screen the player looks at, and for how long.</summary>
public sealed partial class AppManager
{
    private string lastAnalyticsScreen = "", curScreen = "";

    /// <summary>Seconds on the present screen, ads left out.</summary>
    private double curScreenTimer;

    public static void SetAnalyticsScreen(string screenName, string screenClass)
    {
        string pair = $"{screenName}:{screenClass}";
        if (Instance is not { } app || !IsDetailedAnalyticsUser() || !FirebaseHelper.IsInitialized || pair == app.lastAnalyticsScreen) return;
        AnalyticsEvent("ScreenChange", new() { ["dscreen"] = screenName });
        app.lastAnalyticsScreen = pair;
    }

    /// <summary>Tells of the screen that the player leaves for this one; an empty name only sends its time so far.</summary>
    public static void RegisterScreen(string screen)
    {
        if (Instance is not { } app || screen == app.curScreen) return;
        if (Ready && app.curScreen.Length > 0)
            AnalyticsEvent("RegisterScreen", new() { ["screen"] = app.curScreen, ["duration"] = (float)app.curScreenTimer });
        app.curScreenTimer = 0;
        if (screen.Length > 0) app.curScreen = screen;
    }

    private void ResetAnalyticsScreen() => lastAnalyticsScreen = "";
}
