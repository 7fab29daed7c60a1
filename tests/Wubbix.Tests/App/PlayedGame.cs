using System.Diagnostics;

namespace Wubbix.Tests.App;

/// <summary>The game as a player starts it. Its log tells how far it is.</summary>
internal sealed class PlayedGame : IDisposable
{
    private readonly string log;
    private readonly Process process;

    public PlayedGame(string dataFolder)
    {
        log = Path.Combine(dataFolder, Host.LogFile);
        // What an earlier start has said doesn't count.
        File.Delete(log);
        process = Process.Start(FindPlay(), ["--data", dataFolder]);
    }

    /// <summary>In bytes.</summary>
    public long Memory
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64;
        }
    }

    public int ExitCode => process.ExitCode;

    public string Log => File.Exists(log) ? File.ReadAllText(log) : "";

    public bool HasEnded(TimeSpan patience) => process.WaitForExit(patience);

    /// <param name="patience">None waits for as long as the game runs.</param>
    public void WaitFor(string words, TimeSpan? patience = null, Action? act = null) => WaitUntil($"the log says \"{words}\"", () =>
    {
        if (Log.Contains(words)) return true;
        act?.Invoke();
        return false;
    }, patience);

    public void WaitUntil(string what, Func<bool> isSo, TimeSpan? patience = null)
    {
        var waited = Stopwatch.StartNew();
        while (!isSo())
        {
            if (process.HasExited) throw new InvalidOperationException($"The game ended with code {process.ExitCode} before {what}.");
            if (waited.Elapsed > patience) throw new TimeoutException($"Waited in vain until {what}.");
            Thread.Sleep(5);
        }
    }

    public void Dispose()
    {
        // The game may still be built.
        process.Kill(entireProcessTree: true);
        process.WaitForExit();
        process.Dispose();
    }

    private static string FindPlay()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "play")))
            folder = Path.GetDirectoryName(folder) ?? throw new FileNotFoundException("There is no play script above this program.");
        return Path.Combine(folder, "play");
    }
}
