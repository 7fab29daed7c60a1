namespace Wubbix.Progress;

/// <summary>The look of a milestone. Pictures are those of the art folder.</summary>
public sealed class ThemeData
{
    /// <summary>By which the milestone list chooses it.</summary>
    public int Id { get; init; }

    public string Name { get; init; } = "";
    public string MilestoneIcon { get; init; } = "";
    public string Pattern { get; init; } = "";
}
