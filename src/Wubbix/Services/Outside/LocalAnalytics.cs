/*
 * Turns events, user properties and consent into lines of text that all pass through Write. While
 * collection is off, Write queues them; SetCollectionEnabled(true) moves the queue to the file in
 * its old order, and later lines go there directly. Switching collection off again makes new lines
 * wait once more.
 */
using System.Globalization;

namespace Wubbix.Services;

/// <summary>Writes events to a file in the data folder; nothing leaves the machine. Until collection is allowed they wait in memory.</summary>
public sealed class LocalAnalytics(string dataFolder) : LocalService, IAnalyticsClient, IDisposable
{
    public const string FileName = "analytics.txt";

    private readonly LogFile file = new(Path.Combine(dataFolder, FileName));
    private readonly List<string> waiting = [];
    private bool isCollecting;

    /// <summary>
    /// The invariant culture keeps the decimal point: 1.5 is written as "1.5" on a machine with
    /// decimal commas too.
    /// </summary>
    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) =>
        Write($"{name} {string.Join(", ", parameters.Select(p => string.Create(CultureInfo.InvariantCulture, $"{p.Key}: {p.Value}")))}");

    public void SetUserProperty(string name, string value) => Write($"User property {name}: {value}");

    public void SetConsent(AnalyticsConsent consent) => Write(consent.ToString());

    public void SetCollectionEnabled(bool isEnabled)
    {
        isCollecting = isEnabled;
        if (!isEnabled) return;
        foreach (string line in waiting) file.Write(line);
        waiting.Clear();
    }

    public void Dispose() => file.Dispose();

    private void Write(string text)
    {
        if (Trouble != Trouble.None) throw new IOException("Analytics are told to fail.");
        // Stamped before it is queued, so a line that waited still shows when the event happened.
        string line = $"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss} {text}";
        if (isCollecting) file.Write(line);
        else waiting.Add(line);
    }
}
