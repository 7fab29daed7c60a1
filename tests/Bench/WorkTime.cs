using System.Runtime.InteropServices;

namespace Bench;

/// <summary>How long the frame loop's thread has worked, so that others on the machine don't change the figures.</summary>
internal static partial class WorkTime
{
    private const int OfThisThread = 3;

    /// <summary>In milliseconds.</summary>
    public static double Now
    {
        get
        {
            _ = ReadClock(OfThisThread, out var time);
            return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
        }
    }

    private struct TimeSpec
    {
        public long Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out TimeSpec time);
}
