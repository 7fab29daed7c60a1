namespace Wubbix.Progress;

/// <summary>Something flies to the middle of the screen and grows.</summary>
public sealed class FlyAndScaleAnimationConfig : AnimationConfig
{
    public float TargetScale { get; init; } = 1.5f;
    public float Duration { get; init; } = 1;
    public float DelayBeforeReturn { get; init; } = 1;
}
