namespace Wubbix.Progress;

/// <summary>A sound at some point of an animation's way, 0 to 1.</summary>
public sealed class AnimationSoundData
{
    public string SoundName { get; init; } = "";
    public float NormalizedTime { get; init; }
    public bool Loop { get; init; }

    /// <summary>Where a repeated sound ends; 1 for the end of the animation.</summary>
    public float NormalizedStopTime { get; init; } = 1;
}
