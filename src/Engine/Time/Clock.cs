namespace Engine;

/// <summary>All the time there is: scaled game time, real time, frames, and the calendar. Tests set the calendar and step by hand.</summary>
public sealed class Clock
{
    // A frame after a long stall counts as this much, so that nothing leaps across the screen.
    private const float LongestStep = 1 / 3f;

    private readonly long began = TimeProvider.System.GetTimestamp();

    public TimeProvider Calendar { get; set; } = TimeProvider.System;

    /// <summary>Seconds of game time since the start; stands still while <see cref="Scale"/> is 0.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds in all frames since the start, whatever the game does.</summary>
    public double RealTime { get; private set; }

    /// <summary>Seconds since the start. They also pass within a frame, and while the game is hidden.</summary>
    public double Uptime => Calendar.GetElapsedTime(began).TotalSeconds;

    public float Scale { get; set; } = 1;
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }
    public int Frame { get; private set; }

    /// <summary>Frames a second that the host aims at. Some rules of the game count frames.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public DateTime UtcNow => Calendar.GetUtcNow().UtcDateTime;
    public DateTime Now => ToLocal(UtcNow);

    /// <summary>The same moment by the player's calendar and clock. Only a time in UTC changes.</summary>
    public DateTime ToLocal(DateTime time) =>
        time.Kind == DateTimeKind.Utc ? DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(time, Calendar.LocalTimeZone), DateTimeKind.Local) : time;

    internal void Advance(float seconds)
    {
        RealTime += seconds;
        RealDelta = seconds;
        Delta = Math.Min(seconds, LongestStep) * Scale;
        Time += Delta;
        Frame++;
    }
}
