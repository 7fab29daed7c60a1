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

    /// <summary>Reads a list of milestones or of rewards: the remote one, or that of the file. Remote lists may hold words for other versions of the game.</summary>
    public static IReadOnlyList<T?> ReadList<T>(string remote, string file)
    {
        if (remote.Length == 0) return DataFile.Read<List<T?>>(file, static list => list.Count > 0);
        try
        {
            if (JsonSerializer.Deserialize<T?[]>(remote, Format) is { Length: > 0 } list) return list;
        }
        catch (JsonException) { }
        Log.Error("[MilestoneProgressionService] Failed to deserialize milestones.");
        return [];
    }
}
