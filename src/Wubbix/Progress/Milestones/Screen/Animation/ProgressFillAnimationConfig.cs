/*
 * Gives MilestoneProgressFillCommand its speed, so half a milestone takes .25 seconds.
 */
namespace Wubbix.Progress;

public sealed class ProgressFillAnimationConfig : AnimationConfig
{
    /// <summary>Milestones a second.</summary>
    public float Speed { get; init; } = 2;
}
