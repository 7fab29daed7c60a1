using System.Text.Json;

namespace Wubbix.Services;

/// <summary>
/// Shows reminders as notes on the desktop while the game is minimised. After the game has ended nobody is there to show them;
/// the file tells what would come.
/// </summary>
public sealed class LocalNotifications(Stage stage) : LocalService, INotifications, IDisposable
{
    public const string FileName = "reminders.json";

    private const int PictureSize = 128;

    private static readonly TimeSpan UntilAllAreThere = TimeSpan.FromSeconds(1);

    /// <summary>Timers stand still while the computer sleeps, so the clock is looked at again and again.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(1);

    private readonly Lock gate = new();
    private readonly string file = Path.Combine(stage.DataFolder, FileName);
    private readonly PriorityQueue<Reminder, DateTime> waiting = new();
    private readonly Dictionary<string, NotificationChannel> channels = [];
    private ITimer? timer;
    private bool isListOld;
    private string? opening;

    public bool IsEnabled(string channelId) => Trouble == Trouble.None && channels.ContainsKey(channelId);

    public void Register(NotificationChannel channel) => channels[channel.Id] = channel;

    public Task RequestPermissionAsync() => Task.CompletedTask;

    public void Schedule(Reminder reminder)
    {
        if (Trouble != Trouble.None) throw new IOException("Notifications are told to fail.");
        if (!channels.ContainsKey(reminder.Channel)) throw new ArgumentException($"There is no channel {reminder.Channel}.");
        lock (gate)
        {
            waiting.Enqueue(reminder, reminder.When);
            isListOld = true;
            timer ??= stage.Clock.Calendar.CreateTimer(_ => ShowDue(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            timer.Change(UntilAllAreThere, Timeout.InfiniteTimeSpan);
        }
    }

    public void CancelAll()
    {
        Stop();
        File.Delete(file);
    }

    public string? TakeOpening() => Interlocked.Exchange(ref opening, null);

    public void Dispose()
    {
        lock (gate)
            if (waiting.Count > 0) OutsideCall.Try("The list of reminders", WriteList);
        Stop();
    }

    private void Stop()
    {
        lock (gate)
        {
            waiting.Clear();
            timer?.Dispose();
            timer = null;
        }
        stage.Platform.Notifier.Clear();
    }

    /// <summary>Runs on a thread of the timer's.</summary>
    private void ShowDue()
    {
        lock (gate)
        {
            if (timer is null) return;
            while (waiting.TryPeek(out var next, out var when) && when <= stage.Clock.Now)
            {
                waiting.Dequeue();
                isListOld = true;
                Show(next);
            }
            if (isListOld) OutsideCall.Try("The list of reminders", WriteList);
            if (waiting.TryPeek(out _, out var time)) timer.Change(TimeSpan.FromTicks(Math.Clamp((time - stage.Clock.Now).Ticks, 0, LongestWait.Ticks)), Timeout.InfiniteTimeSpan);
        }
    }

    private void Show(Reminder reminder) =>
        stage.Platform.Notifier.Show(reminder.Title, reminder.Text, PictureFile(reminder.Picture), clicked: () => opening = reminder.Data);

    private void WriteList()
    {
        SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(waiting.UnorderedItems.Select(static item => item.Element).OrderBy(static reminder => reminder.When)));
        isListOld = false;
    }

    /// <summary>The desktop wants a file of pixels, and may read it only after the next note has come.</summary>
    private string PictureFile(string picture) => picture.Length == 0 ? "" : OutsideCall.Try("The picture of a reminder", "", () =>
    {
        string path = Path.Combine(stage.DataFolder, $"reminder-{picture.Replace('/', '-')}.png");
        SafeFile.Write(path, stage.Pictures.ToPng(picture, PictureSize));
        return path;
    });
}
