using System.Diagnostics;
using SDL;

namespace Engine;

/// <summary>Holds the frame rate. It sleeps towards fixed points in time, so small delays don't add up.</summary>
internal sealed class FramePacer
{
    private long last = Stopwatch.GetTimestamp();
    private long due = Stopwatch.GetTimestamp();

    /// <summary>Seconds since the last frame began.</summary>
    public float WaitForNextFrame(int framesPerSecond)
    {
        long frame = Stopwatch.Frequency / framesPerSecond;
        due += frame;
        long early = due - Stopwatch.GetTimestamp();
        if (early > 0)
            SDL3.SDL_DelayNS((ulong)(early * (1e9 / Stopwatch.Frequency)));
        else if (-early > frame)
            due -= early;

        long now = Stopwatch.GetTimestamp();
        float seconds = (float)(now - last) / Stopwatch.Frequency;
        last = now;
        return seconds;
    }

    /// <summary>The time until now was no frame.</summary>
    public void StartAnew() => last = due = Stopwatch.GetTimestamp();
}
