using Wubbix.Minigames;

namespace Wubbix.Progress;

/// <summary>Finds the look of milestones and features.</summary>
public sealed class MilestoneProgressionCreateData
{
    private readonly MilestoneProgressionSettings settings = MilestoneProgressionSettings.Read();

    public static MilestoneProgressionCreateData Instance => Stage.Current.One<MilestoneProgressionCreateData>();

    /// <summary>0..1.</summary>
    public float PatternOpacity => settings.PatternOpacity / 100f;

    /// <summary>An unknown id takes its turn among the themes, so that a longer list needs no new ones.</summary>
    public ThemeData GetTheme(int id)
    {
        int count = settings.Themes.Count;
        return settings.Themes.Find(theme => theme.Id == id) ?? settings.Themes[((id - 1) % count + count) % count];
    }

    public ThemeColorData GetColors(int milestoneIndex) => settings.ThemeColors.Count > 0 ? settings.ThemeColors[milestoneIndex % settings.ThemeColors.Count] : new();

    /// <summary>None for a feature without a picture.</summary>
    public string? GetFeatureIcon(PimboFeatureType type, string name) =>
        settings.FeatureIcons.Find(entry => entry.Type == type && IsNamed(entry, name))?.Icon
        ?? (type == PimboFeatureType.Minigame ? MinigameTable.Find(name)?.Tile?.RoadPicture : null);

    private static bool IsNamed(FeatureIconData entry, string name) =>
        entry.Name.Equals(name, StringComparison.OrdinalIgnoreCase) || entry.Name.Length == 0 && (name.Length == 0 || name == entry.Type.ToString());
}
