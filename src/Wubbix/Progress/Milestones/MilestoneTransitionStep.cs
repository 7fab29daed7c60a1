namespace Wubbix.Progress;

/// <summary>The player moves on to the next milestone.</summary>
public sealed class MilestoneTransitionStep(int fromIndex, int toIndex) : ProgressStep
{
    public int FromIndex => fromIndex;
    public int ToIndex => toIndex;

    public override string ToString() => $"MilestoneTransitionStep(from={fromIndex}, to={toIndex})";
}
