using System.Diagnostics;
using Wubbix.Tests.App;

namespace Bench;

/// <summary>Starts the game as a player does, and waits for what it says about its start.</summary>
internal static class GameStart
{
    private const double Megabyte = 1024 * 1024;

    public static void Measure()
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        // Builds the game, writes its music and fills the disk's caches.
        Start(folder, stay: Figure.Times(30));
        var starts = Enumerable.Range(0, Figure.Times(5)).Select(_ => Start(folder, stay: 0)).ToList();
        Figure.Print("start-to-first-frame", Median(starts, static start => start.FirstFrame), "ms");
        Figure.Print("start-to-ready", Median(starts, static start => start.Ready), "ms");
        Figure.Print("memory-after-a-minute", Start(folder, stay: Figure.Times(60)).Memory / Megabyte, "MB");
        Directory.Delete(folder, recursive: true);
    }

    /// <param name="stay">Seconds that the game runs on.</param>
    private static (double FirstFrame, double Ready, double Memory) Start(string folder, int stay)
    {
        long start = Stopwatch.GetTimestamp();
        using var game = new PlayedGame(folder);
        double firstFrame = MillisecondsUntil("First frame"), ready = MillisecondsUntil("Ready");
        Thread.Sleep(TimeSpan.FromSeconds(stay));
        return (firstFrame, ready, game.Memory);

        double MillisecondsUntil(string milestone)
        {
            game.WaitFor(": " + milestone);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    private static double Median<T>(List<T> starts, Func<T, double> figure) => starts.Select(figure).Order().ElementAt(starts.Count / 2);
}
