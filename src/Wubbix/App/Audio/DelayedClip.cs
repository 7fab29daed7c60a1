namespace Wubbix.App;

/// <param name="Delay">seconds left</param>
internal readonly record struct DelayedClip(string Id, float Delay, float Volume, float Pitch);
