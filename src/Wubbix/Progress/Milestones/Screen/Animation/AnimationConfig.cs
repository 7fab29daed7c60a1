using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>The timing of one animation, in seconds.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "kind")]
[JsonDerivedType(typeof(DelayAnimationConfig), "Delay")]
[JsonDerivedType(typeof(DurationAnimationConfig), "Duration")]
[JsonDerivedType(typeof(FlyAndScaleAnimationConfig), "FlyAndScale")]
[JsonDerivedType(typeof(MPOpenPanelAnimationConfig), "OpenPanel")]
[JsonDerivedType(typeof(ProgressFillAnimationConfig), "ProgressFill")]
[JsonDerivedType(typeof(ScrollMilestoneAnimationConfig), "ScrollMilestone")]
public abstract class AnimationConfig
{
    public MPAnimationType AnimationType { get; init; }
    public float DelayBeforeStart { get; init; }
    public Ease Easing { get; init; }
    public AnimationSoundData[] AnimationSounds { get; init; } = [];

    /// <summary>Whoever waits goes on from this point of the way, while the animation runs to its end.</summary>
    public float? EarlyRelease { get; init; }
}
