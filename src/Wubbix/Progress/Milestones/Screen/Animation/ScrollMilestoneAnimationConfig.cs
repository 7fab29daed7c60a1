/*
 * Adds a duration, 2 unless set, to what AnimationConfig holds.
 */
namespace Wubbix.Progress;

public sealed class ScrollMilestoneAnimationConfig : AnimationConfig
{
    public float Duration { get; init; } = 2;
}
