using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>One line a figure: name, value, unit.</summary>
internal static class Figure
{
    /// <summary>Each figure is taken once: not to learn how fast the game is, but whether it can still be measured.</summary>
    public static bool IsBrief { private get; set; }

    /// <summary>How often something is done that is usually done so many times.</summary>
    public static int Times(int usual) => IsBrief ? 1 : usual;

    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###} {unit}"));

    /// <summary>The median of many rounds, after some to warm up; a single slow round says more about the machine.</summary>
    public static double MedianMilliseconds(int rounds, Action round)
    {
        rounds = Times(rounds);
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
