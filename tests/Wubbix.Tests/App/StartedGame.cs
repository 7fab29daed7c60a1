using Engine;
using Wubbix.App;
using Wubbix.Services;

namespace Wubbix.Tests.App;

/// <summary>The whole game without a window, on a clock of its own. It hears every analytics event.</summary>
internal sealed class StartedGame : IDisposable
{
    private const string EventMark = "Sent an Analytics Event: ";

    private readonly QuietHost host;

    public StartedGame(string folder, DateTimeOffset now, FakeRemoteConfig? config = null)
    {
        Log.Written += Listen;
        host = new QuietHost(dataFolder: folder);
        host.Stage.Clock.Calendar = new FixedCalendar(now);
        OutsideServices.Current.RemoteConfig = Config = config ?? new();
        Game.Open(host.Stage);
    }

    public FakeRemoteConfig Config { get; }
    public Stage Stage => host.Stage;
    public List<string> Events { get; } = [];
    public List<string> Errors { get; } = [];

    /// <summary>Seconds of game time until the player can begin.</summary>
    public double WaitUntilReady(float limit = 20)
    {
        while (!AppManager.Ready)
        {
            Assert.True(Stage.Clock.Time < limit, "The game never gets ready.");
            host.Step();
        }
        return Stage.Clock.Time;
    }

    public void StepSeconds(float seconds) => host.StepSeconds(seconds);

    public int Count(string name) => Events.Count(e => e == name);

    public void Dispose()
    {
        host.Dispose();
        Log.Written -= Listen;
    }

    private void Listen(LogEntry entry)
    {
        if (entry.Text.StartsWith(EventMark, StringComparison.Ordinal)) Events.Add(entry.Text[EventMark.Length..].Split(' ')[0]);
        if (entry.Level == LogLevel.Error) Errors.Add(entry.Text);
    }

    private sealed class FixedCalendar(DateTimeOffset now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => now;
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }
}
