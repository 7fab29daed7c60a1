namespace Wubbix.Util;

public sealed class AppTimerData
{
    /// <summary>Seconds, without those that a running stopwatch still holds.</summary>
    public float Total { get; set; }

    public RealtimeStopwatch? Timer { get; set; }

    public void Stop()
    {
        Total += Timer?.Total ?? 0;
        Timer = null;
    }

    public void Clear()
    {
        Total = 0;
        Timer?.Reset();
    }

    /// <summary>The seconds up to now; the stopwatch runs on.</summary>
    public float Read() => Total += Timer?.Reset() ?? 0;
}
