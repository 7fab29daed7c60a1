/*
 * Checks that LocalNotifications shows overdue notes after a computer has slept. SleepyComputer
 * replaces both the calendar and the timer, so hours pass at once and only work makes the timer
 * run, while Desktop collects what would be shown. A test schedules notes with Remind, lets the
 * computer work or sleep, and compares the collected notes.
 */
using Wubbix.Services;

namespace Wubbix.Tests.Outside;

/// <summary>Notes on the desktop of a computer that sleeps now and then.</summary>
public sealed class DesktopReminderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("notes").FullName;
    private readonly Desktop desktop = new();
    private readonly SleepyComputer computer = new();
    private readonly QuietHost host;
    private readonly LocalNotifications reminders;

    public DesktopReminderTests()
    {
        host = new QuietHost(dataFolder: folder, platform: new() { Notifier = desktop });
        // Set before the reminders are created, so that the time and the timer they use come from
        // the computer below.
        host.Stage.Clock.Calendar = computer;
        reminders = new(host.Stage);
        reminders.Register(new("pet", "Pet", ""));
    }

    public void Dispose()
    {
        reminders.Dispose();
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_was_due_at_night_comes_a_minute_after_the_computer_wakes_each_with_its_picture()
    {
        // The clock starts at 20:00, so the notes are due at 23:00, at midnight and at 16:00 the
        // next day. After one hour of work and eight of sleep it is 05:00; a minute later the
        // first two must be there and the third not.
        Remind("Hungry", hours: 3, "food/apple");
        Remind("Dirty", hours: 4, "tools/sponge");
        Remind("Bored", hours: 20, "icons/ball");
        computer.Work(TimeSpan.FromHours(1));
        Assert.Empty(desktop.Notes);
        computer.Sleep(TimeSpan.FromHours(8));
        computer.Work(TimeSpan.FromMinutes(1));
        Assert.Equal(["Hungry", "Dirty"], desktop.Notes.Select(static note => note.Title));
        Assert.NotEqual(File.ReadAllBytes(desktop.Notes[0].Picture), File.ReadAllBytes(desktop.Notes[1].Picture));
    }

    private void Remind(string title, int hours, string picture) =>
        reminders.Schedule(new(hours, "pet", host.Stage.Clock.Now.AddHours(hours), title, "", picture, ""));

    private sealed class Desktop : INotifier
    {
        public List<(string Title, string Picture)> Notes { get; } = [];

        public void Show(string title, string text, string picture, Action clicked) => Notes.Add((title, picture));
        public void Clear() { }
    }

    /// <summary>With one timer, which stands still during sleep.</summary>
    private sealed class SleepyComputer : TimeProvider, ITimer
    {
        private DateTimeOffset now = new(2026, 5, 1, 20, 0, 0, TimeSpan.Zero);
        private Action call = static () => { };
        private TimeSpan left = Timeout.InfiniteTimeSpan;

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => now;

        /// <summary>
        /// Hands out itself, so a second timer would replace the first. The period is ignored: the
        /// timer fires once and waits for Change.
        /// </summary>
        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            (call, left) = (() => callback(state), dueTime);
            return this;
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            left = dueTime;
            return true;
        }

        /// <summary>
        /// Moves the calendar and leaves the timer's remaining time as it was.
        /// </summary>
        public void Sleep(TimeSpan time) => now += time;

        public void Work(TimeSpan time)
        {
            for (var second = TimeSpan.FromSeconds(1); time > TimeSpan.Zero; time -= second)
            {
                now += second;
                // The infinite time is stored as minus one millisecond. Without the first check it
                // would pass for a timer that has run out and fire every second.
                if (left == Timeout.InfiniteTimeSpan || (left -= second) > TimeSpan.Zero) continue;
                // Cleared before the call, since the callback may set a new time through Change,
                // which clearing afterwards would wipe out.
                left = Timeout.InfiniteTimeSpan;
                call();
            }
        }

        public void Dispose() => left = Timeout.InfiniteTimeSpan;
        public ValueTask DisposeAsync() => default;
    }
}
