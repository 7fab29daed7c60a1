/*
 * Sets up the day's missions and keeps them in the preferences. PrepareDay either reads the stored
 * list or draws a new one, and builds the rows from it. Drawing writes the list, each status and
 * each progress first, since CreateMissionsUI reads status and progress back from there. The
 * stored list ends at the first slot holding NoMission.
 */
using Wubbix.Services;

namespace Wubbix.Collections;

/// <summary>Which missions there are today, and how far the player has got with them.</summary>
public sealed partial class DailyMissionsManager
{
    /// <summary>Draws new missions when their day has come, else brings back those that the player has.</summary>
    private void PrepareDay()
    {
        if (GateManager.IsGateRequired()) return;
        bool isNew = MissionDay.IsNew;
        // Makes further calls on the same day harmless: rows already built stay as they are.
        if (!isNew && activeMissions.Count > 0) return;
        List<MissionType> selected = isNew ? [] : GetActiveMissions();
        // Empty on a new day, but also when nothing usable was stored.
        if (selected.Count == 0) selected = NewRandomMissions();
        CreateMissionsUI(selected);
        ForceCompleteMission(MissionType.Login);
        UpdateMainMission(updateProgress: true);
        ShowCount();
    }

    private void CreateMissionsUI(List<MissionType> selected)
    {
        // The visible list and the lookup by type are emptied and filled together, so that they
        // hold the same rows.
        list.Clear();
        activeMissions.Clear();
        foreach (var type in selected)
        {
            var mission = activeMissions[type] = DailyMission.Build();
            mission.Init(MissionsDict[type], StoredStatus(type), Stage.Preferences.GetInt(ProgressKey(type)), MissionsDict[type].TimesToComplete, updateProgress: true);
            list.Add(mission);
        }
        list.LineUp();
    }

    private List<MissionType> NewRandomMissions()
    {
        var candidates = MissionsDict.Keys.Where(static type => type != MissionType.CompleteAllMissions && MissionGoal.IsReachable(type)).ToArray();
        Stage.Random.Shuffle(candidates);
        bool isLoginFirst = FirebaseHelper.GetBool("IsDailyLoginMandatory", false);
        // OrderBy is stable: it only moves Login to the front and leaves the others shuffled.
        // Fewer candidates than asked for simply give a shorter list.
        List<MissionType> selected = [.. candidates.OrderBy(type => isLoginFirst && type == MissionType.Login ? 0 : 1).Take(FirebaseHelper.GetInt("DailyMissionAmount", 5))];

        MissionDay.Begin();
        hasNewMissions = true;
        for (int i = 0; i < selected.Count; i++) Stage.Preferences.SetInt(ActiveKey(i), (int)selected[i]);
        // Ends the list. After a day with five missions, a day with three writes slots 0 to 2 and
        // the end mark in slot 3, so the old entry in slot 4 is never read.
        Stage.Preferences.SetInt(ActiveKey(selected.Count), NoMission);
        foreach (var type in selected)
        {
            // The keys go by type, not by day, so a mission drawn again would otherwise come back
            // with its old status and progress.
            StoreStatus(type, MissionStatus.Active);
            Stage.Preferences.SetInt(ProgressKey(type), 0);
        }
        return selected;
    }

    private List<MissionType> GetActiveMissions()
    {
        List<MissionType> stored = [];
        while (Stage.Preferences.GetInt(ActiveKey(stored.Count), NoMission) is var number and not NoMission)
        {
            var type = (MissionType)number;
            // One entry that is unknown, repeated or the main mission discards the whole list, and
            // PrepareDay draws anew.
            if (type == MissionType.CompleteAllMissions || stored.Contains(type) || !MissionsDict.ContainsKey(type)) return [];
            stored.Add(type);
        }
        return stored;
    }

    // ---- stored

    private const int NoMission = -1;

    /// <summary>
    /// The list stores types by number, while the other two keys contain the type's name:
    /// renumbering or renaming a MissionType cuts players off from what they have stored.
    /// </summary>
    private static string ActiveKey(int index) => $"ActiveDailyMission{index}";
    private static string ProgressKey(MissionType type) => $"{type}MissionProgress";
    private static string StatusKey(MissionType type) => $"{type}MissionStatus";

    private MissionStatus StoredStatus(MissionType type) => (MissionStatus)Stage.Preferences.GetInt(StatusKey(type));

    private void StoreStatus(MissionType type, MissionStatus status) => Stage.Preferences.SetInt(StatusKey(type), (int)status);
}
