namespace Wubbix.App;

/// <summary>Starts the game, carries it through pauses, and does what every feature asks of the application.</summary>
public sealed partial class AppManager : Component, IUpdated, IPaused
{
    /// <summary>Also of a game that stays open.</summary>
    private static readonly TimeSpan LongestFirstSession = TimeSpan.FromHours(8);

    private DateTime firstRunTime, appOpenTime;
    private bool isFirstRun, isFirstSession, ready;

    /// <summary>Others listen to signals and read remote values as soon as they exist.</summary>
    public override int CreationOrder => -100;

    /// <summary>None before the main scene is there.</summary>
    public static AppManager? Instance => Stage.Current.Scenes.Get<AppManager>();

    /// <summary>The start is over; the player can begin.</summary>
    public static bool Ready => Instance is { ready: true };

    public static bool IsFirstRun => Instance is { isFirstRun: true };

    /// <summary>Until the game is closed, or left for a long time, for the first time. A night ends it, too.</summary>
    public static bool IsFirstSession => Instance is { isFirstSession: true } app && app.Clock.UtcNow - app.firstRunTime < LongestFirstSession;

    /// <summary>When the game was opened, or came back after a long time away.</summary>
    public static DateTime AppOpenTime => Instance?.appOpenTime ?? Stage.Current.Clock.UtcNow;

    public static DateTime FirstRunTime => Instance?.firstRunTime ?? Stage.Current.Clock.UtcNow;

    /// <summary>Which kind of daily reward this player gets: 0 are free capsules.</summary>
    public static int DailyRewardMode
    {
        get => Stage.Current.Preferences.GetInt("DailyRewardMode", FirebaseHelper.GetInt("FreeGachaMode", 1));
        set => Stage.Current.Preferences.SetInt("DailyRewardMode", value);
    }

    /// <summary>The player wanted to watch an ad, and there is none.</summary>
    public static void ShowNoRVMessage() => InAppMessage.Show("Ad not available.\nPlease try again later.");
}
