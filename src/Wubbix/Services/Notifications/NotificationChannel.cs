namespace Wubbix.Services;

/// <summary>A kind of notes, as the device's settings list it.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, NotificationImportance Importance = NotificationImportance.Default);
