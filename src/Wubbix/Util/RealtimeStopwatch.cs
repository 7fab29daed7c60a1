namespace Wubbix.Util;

/// <summary>Measures real time in seconds, in all and by laps.</summary>
public sealed class RealtimeStopwatch
{
    private double start = Now;
    private double lap = Now;

    private static double Now => Stage.Current.Clock.Uptime;

    public float Total => (float)(Now - start);

    /// <summary>The last lap that was read.</summary>
    public float Last { get; private set; }

    public static RealtimeStopwatch Start() => new();

    /// <summary>Ends the lap: its seconds. The next one begins.</summary>
    public float Duration()
    {
        Last = (float)(Now - lap);
        InitDuration();
        return Last;
    }

    public void InitDuration() => lap = Now;

    /// <summary>The seconds in all; begins afresh.</summary>
    public float Reset()
    {
        float total = Total;
        start = lap = Now;
        Last = 0;
        return total;
    }
}
