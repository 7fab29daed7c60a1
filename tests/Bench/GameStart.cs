using System.Diagnostics;

namespace Bench;

/// <summary>Starts the game as a player does, and waits for what it says about its start.</summary>
internal static class GameStart
{
    private const int Starts = 5;
    private const double Megabyte = 1024 * 1024;

    public static void Measure()
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        // Builds the game, writes its music and fills the disk's caches.
        Start(folder, TimeSpan.FromSeconds(30));
        var starts = Enumerable.Range(0, Starts).Select(_ => Start(folder, TimeSpan.Zero)).ToList();
        Figure.Print("start-to-first-frame", Median(starts.Select(start => start.FirstFrame)), "ms");
        Figure.Print("start-to-ready", Median(starts.Select(start => start.Ready)), "ms");
        Figure.Print("memory-after-a-minute", Start(folder, TimeSpan.FromMinutes(1)).Memory / Megabyte, "MB");
        Directory.Delete(folder, recursive: true);
    }

    private static (double FirstFrame, double Ready, double Memory) Start(string folder, TimeSpan stay)
    {
        long start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(FindPlay(), ["--data", folder])
        {
            RedirectStandardError = true,
        })!;
        double firstFrame = MillisecondsUntil("First frame", game, start);
        double ready = MillisecondsUntil("Ready", game, start);
        // Nobody else empties the pipe, and a full one would stop the game.
        _ = game.StandardError.ReadToEndAsync();
        Thread.Sleep(stay);
        game.Refresh();
        double memory = game.WorkingSet64;
        game.Kill();
        game.WaitForExit();
        return (firstFrame, ready, memory);
    }

    private static string FindPlay()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "play")))
            folder = Path.GetDirectoryName(folder) ?? throw new FileNotFoundException("There is no play script above the bench.");
        return Path.Combine(folder, "play");
    }

    private static double MillisecondsUntil(string milestone, Process game, long start)
    {
        while (game.StandardError.ReadLine() is { } line)
            if (line.EndsWith(": " + milestone, StringComparison.Ordinal))
                return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        throw new InvalidOperationException("The game ended before it had started.");
    }

    private static double Median(IEnumerable<double> values) => values.Order().ElementAt(Starts / 2);
}
