using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>One line a figure: name, value, unit.</summary>
internal static class Figure
{
    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###} {unit}"));

    /// <summary>The median of many rounds, after some to warm up; a single slow round says more about the machine.</summary>
    public static double MedianMilliseconds(int rounds, Action round)
    {
        for (int i = 0; i < rounds / 4; i++)
            round();
        var times = new double[rounds];
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            round();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[rounds / 2];
    }
}
