namespace Wubbix.Services;

/// <summary>A note that calls the player back.</summary>
/// <param name="Channel">Id of the channel on which it comes.</param>
/// <param name="When">Local time.</param>
/// <param name="Picture">Of the art folder; empty for none.</param>
/// <param name="Data">Handed back when the player taps the note.</param>
public sealed record Reminder(int Id, string Channel, DateTime When, string Title, string Text, string Picture, string Data);
