namespace Wubbix.Progress;

/// <summary>How milestones and their rewards look.</summary>
public sealed class MilestoneProgressionSettings
{
    public List<FeatureIconData> FeatureIcons { get; init; } = [];
    public List<ThemeData> Themes { get; init; } = [new()];

    /// <summary>Milestones take them in turn.</summary>
    public List<ThemeColorData> ThemeColors { get; init; } = [];

    /// <summary>In percent.</summary>
    public int PatternOpacity { get; init; } = 100;

    public static MilestoneProgressionSettings Read() => DataFile.Read<MilestoneProgressionSettings>("data/milestone-settings.json", static settings => settings.Themes.Count > 0);
}
