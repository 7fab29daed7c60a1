/*
 * Adds one running time to the shared timing, a second unless set.
 */
namespace Wubbix.Progress;

public sealed class DurationAnimationConfig : AnimationConfig
{
    public float Duration { get; init; } = 1;
}
