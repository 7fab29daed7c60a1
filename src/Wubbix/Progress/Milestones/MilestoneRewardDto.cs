using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>One reward as lists describe it.</summary>
public sealed class MilestoneRewardDto
{
    [JsonConverter(typeof(TolerantRewardTypeConverter))]
    public MPRewardType Type { get; init; }

    /// <summary>An element of the catalogue, or a feature such as "Blender" or "Minigame|Puffers".</summary>
    public string? Name { get; init; }

    /// <summary>How many the player gets at once; 0 for what is bought or unlocked.</summary>
    public int Count { get; init; }

    /// <summary>Who had passed it already before it was added gets it for a video.</summary>
    public bool IsByRV { get; init; }
}
