namespace Wubbix.Progress;

/// <summary>The milestones have changed without the player's doing.</summary>
public readonly record struct RefreshMilestoneViewSignal : ISignal;
