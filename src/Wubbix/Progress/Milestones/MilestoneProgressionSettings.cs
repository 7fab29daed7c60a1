using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>How milestones and their rewards look.</summary>
public sealed class MilestoneProgressionSettings
{
    private const string FILE = "data/milestone-settings.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter(), new ColourConverter() } };

    public List<FeatureIconData> FeatureIcons { get; init; } = [];
    public List<ThemeData> Themes { get; init; } = [];

    /// <summary>Milestones take them in turn.</summary>
    public List<ThemeColorData> ThemeColors { get; init; } = [];

    /// <summary>In percent.</summary>
    public int PatternOpacity { get; init; } = 100;

    public static MilestoneProgressionSettings Read(AssetFolder assets)
    {
        try
        {
            if (JsonSerializer.Deserialize<MilestoneProgressionSettings>(assets.ReadText(FILE), Format) is { Themes.Count: > 0 } settings) return settings;
            Log.Error($"Milestones have no look: there are no themes in {FILE}.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(e, $"Milestones have no look; mend {FILE}.");
        }
        return new() { Themes = [new()] };
    }
}
