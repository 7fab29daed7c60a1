namespace Wubbix.Progress;

/// <summary>One thing that the milestone screen shows.</summary>
public abstract class ProgressStep;
