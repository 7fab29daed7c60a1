namespace Engine;

/// <summary>For tests and pictures: begins at a moment and in a time zone of their choice, and days pass no faster than the game.</summary>
public sealed class GameCalendar(DateTimeOffset start, Clock clock) : TimeProvider
{
    public TimeSpan Skipped { get; set; }

    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("The player's", start.Offset, null, null);
    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(clock.Time) + Skipped;
}
