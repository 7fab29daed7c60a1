using Engine;
using Wubbix.Util;

namespace Wubbix.App;

/// <summary>Starts the game, carries it through pauses, and does what every feature asks of the application.</summary>
public sealed partial class AppManager : Component, IPaused
{
    private DateTime firstRunTime;
    private bool isFirstRun;

    private sealed class Slot
    {
        public AppManager? Instance;
        public bool IsReady;
    }

    /// <summary>None before the main scene is there.</summary>
    public static AppManager? Instance
    {
        get => Stage.Current.One<Slot>().Instance;
        private set => Stage.Current.One<Slot>().Instance = value;
    }

    /// <summary>The start is over; the player can begin.</summary>
    public static bool Ready { get => Stage.Current.One<Slot>().IsReady; private set => Stage.Current.One<Slot>().IsReady = value; }

    public static bool IsFirstRun => Instance is { isFirstRun: true };

    public void OnPause(bool isPaused)
    {
        if (isPaused)
            GameUtils.SetPrefsDate("lastSessionTime", Stage.Clock.UtcNow);
    }
}
