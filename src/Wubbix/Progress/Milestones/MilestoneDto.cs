using System.Text.Json;

namespace Wubbix.Progress;

/// <summary>One milestone as the list describes it.</summary>
public sealed class MilestoneDto
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);

    public int ThemeId { get; init; }

    /// <summary>Reached at a quarter, half and three quarters of the way to the next milestone.</summary>
    public MilestoneRewardDto?[]? PathRewards { get; init; }

    /// <summary>Given on arrival.</summary>
    public MilestoneRewardDto?[]? MilestoneRewards { get; init; }

    /// <summary>Reads a list of milestones or of rewards; none when the text isn't one.</summary>
    public static T[]? ReadList<T>(string text)
    {
        try { return JsonSerializer.Deserialize<T[]>(text, Format); }
        catch (JsonException) { return null; }
    }
}
