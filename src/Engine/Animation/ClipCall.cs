namespace Engine;

/// <summary>A moment of a clip that calls an operation, by name, of the nearest component at or above the animator.</summary>
/// <param name="IsOwed">
/// The game waits for it: it comes even if the clip is cut short, skipped or hidden before. What isn't owed, such as a
/// sound, comes only in its time.
/// </param>
public readonly record struct ClipCall(float At, string Operation, object? Value, bool IsOwed);
