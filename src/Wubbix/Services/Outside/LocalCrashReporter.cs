/*
 * Appends breadcrumbs and exceptions, each with a UTC time, to one text file; LogException sends
 * the exception's full text through Log.
 */
namespace Wubbix.Services;

/// <summary>Writes breadcrumbs and caught errors to a file in the data folder.</summary>
public sealed class LocalCrashReporter(string dataFolder) : LocalService, ICrashReporter, IDisposable
{
    public const string FileName = "crash-reports.txt";

    private readonly LogFile file = new(Path.Combine(dataFolder, FileName));

    public void Log(string breadcrumb)
    {
        // NeverAnswers throws as well, since this method returns no task that could stay open.
        if (Trouble != Trouble.None) throw new IOException("Crash reports are told to fail.");
        file.Write($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss} {breadcrumb}");
    }

    public void LogException(Exception exception) => Log(exception.ToString());

    public void Dispose() => file.Dispose();
}
