namespace Wubbix.Collections;

/// <summary>One kind of mission, as a designer wrote it.</summary>
/// <param name="Icon">In the art folder.</param>
public sealed record MissionData(MissionType Type, string Text, string Icon, MissionReward RewardType, int TimesToComplete)
{
    /// <summary>The mission for all others of the day is always there.</summary>
    public static Dictionary<MissionType, MissionData> Load()
    {
        var missions = DataFile.Read<List<MissionData>>("data/daily-missions.json", static all => all.DistinctBy(static mission => mission.Type).Count() == all.Count)
            .ToDictionary(static mission => mission.Type);
        missions.TryAdd(MissionType.CompleteAllMissions, new(MissionType.CompleteAllMissions, "Finish them all!", "prizes/chest", MissionReward.Chest, 5));
        return missions;
    }
}
