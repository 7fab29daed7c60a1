namespace Wubbix.Progress;

/// <summary>The player sees the road for the first time.</summary>
public sealed class FirstMilestoneStep : ProgressStep
{
    public override string ToString() => nameof(FirstMilestoneStep);
}
