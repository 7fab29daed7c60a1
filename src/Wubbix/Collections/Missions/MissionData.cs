using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Collections;

/// <summary>One kind of mission, as a designer wrote it.</summary>
/// <param name="Icon">In the art folder.</param>
public sealed record MissionData(MissionType Type, string Text, string Icon, MissionReward RewardType, int TimesToComplete)
{
    private const string File = "data/daily-missions.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, Converters = { new JsonStringEnumConverter() },
    };

    public static Dictionary<MissionType, MissionData> Load() =>
        JsonSerializer.Deserialize<MissionData[]>(Stage.Current.Assets.ReadText(File), Format)!.ToDictionary(static mission => mission.Type);
}
