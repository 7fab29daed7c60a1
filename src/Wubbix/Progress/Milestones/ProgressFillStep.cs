using System.Globalization;

namespace Wubbix.Progress;

/// <summary>The road fills up to a part of its length, 0..1.</summary>
public sealed class ProgressFillStep(int milestoneIndex, float to) : ProgressStep
{
    public int MilestoneIndex => milestoneIndex;
    public float To => to;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"ProgressFillStep(milestoneIndex={milestoneIndex}, to={to})");
}
