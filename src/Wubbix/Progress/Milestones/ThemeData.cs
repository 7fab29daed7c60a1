namespace Wubbix.Progress;

/// <summary>The look of a milestone. Pictures are those of the art folder.</summary>
public sealed class ThemeData
{
    /// <summary>By which the milestone list chooses it.</summary>
    public int Id { get; init; }

    public string Name { get; init; } = "";
    public string MilestoneIcon { get; init; } = "";

    /// <summary>A white tile that lightens the ground.</summary>
    public string Pattern { get; init; } = "";

    /// <summary>Higher ones make the pattern finer.</summary>
    public float PatternTiling { get; init; } = 1;

    public ThemeDecoData[] Decos { get; init; } = [];

    /// <summary>Pictures that rain down when the player moves on to this theme.</summary>
    public string[] Rain { get; init; } = [];
}
