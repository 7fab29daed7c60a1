using System.Globalization;

namespace Engine;

/// <summary>What the game says about itself: to a file in the data folder and to whoever listens, and what is wrong also to the terminal.</summary>
public static class Log
{
    /// <summary>A fault in a frame comes back 60 times a second; one line of it is enough.</summary>
    private const int RememberedFaults = 1000;

    private static readonly Lock Gate = new();
    private static readonly HashSet<string> SaidFaults = [];
    private static LogFile? file;

    /// <summary>Raised for every entry, repeated ones included.</summary>
    public static event Action<LogEntry>? Written;

    public static void Message(string text) => Write(LogLevel.Message, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Exception(Exception exception, string whatToDo) =>
        Write(LogLevel.Error, $"{whatToDo}\n{exception}");

    /// <summary>From now on entries also go to this file; null ends that.</summary>
    public static void WriteTo(string? path)
    {
        lock (Gate)
        {
            file?.Dispose();
            file = path == null ? null : new LogFile(path);
        }
    }

    private static void Write(LogLevel level, string text)
    {
        lock (Gate)
        {
            Written?.Invoke(new LogEntry(level, text));
            if (level != LogLevel.Message && IsRepeated(text))
                return;
            string time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
            string line = $"{time} {level}: {text}";
            if (level != LogLevel.Message)
                Console.Error.WriteLine(line);
            file?.Write(line);
        }
    }

    private static bool IsRepeated(string fault)
    {
        if (SaidFaults.Count >= RememberedFaults)
            SaidFaults.Clear();
        return !SaidFaults.Add(fault);
    }
}
