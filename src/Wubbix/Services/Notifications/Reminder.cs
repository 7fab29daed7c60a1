namespace Wubbix.Services;

/// <summary>A note that calls the player back.</summary>
/// <param name="When">Local time.</param>
/// <param name="Picture">Of the art folder; empty for none.</param>
/// <param name="Data">Handed back when the player taps the note.</param>
public sealed record Reminder(int Id, DateTime When, string Title, string Text, string Picture, string Data);
