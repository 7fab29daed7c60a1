/*
 * Counts what the player does towards today's missions, stores each step and tells the popup and
 * the top bar button. Progress enters through MissionProgress, passes Advance and ends in
 * MissionComplete once the goal is reached; a taken reward comes back through ClaimMission, which
 * moves the main mission on. PrepareDay runs before progress is counted or the list is shown, so
 * that activeMissions fits the current day. The state lives twice, in the mission objects and in
 * the stored preferences, and UpdateMainMission reads both.
 */
using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>Small tasks for every day. Whoever takes the rewards of all of them gets another one.</summary>
public sealed partial class DailyMissionsManager : Component
{
    private const string DIALOG_SHOWN = "DailyMissionsDialogShown";
    private const int HintsToo = 2;
    private const float FingerDelay = .1f, UntilClaimHint = 2, AfterDailyReward = .1f;

    private readonly Dictionary<MissionType, DailyMission> activeMissions = [];
    private DateTime nextDay;
    private bool hasNewMissions;

    /// <summary>None until there are any.</summary>
    public static DailyMissionsManager? Instance => Stage.Current.Scenes.Get<DailyMissionsManager>();

    public static bool IsActive => Mode > 0 && UserData.CurrentLevel >= FirstLevel;

    /// <summary>How many there are today.</summary>
    public static int MissionsAmount => Instance?.activeMissions.Count ?? 0;

    public Dictionary<MissionType, MissionData> MissionsDict { get; } = MissionData.Load();

    /// <summary>The way to the missions in the top bar.</summary>
    public static Node? IconHolder => TopMenu.Instance?.MissionsHolder;

    /// <summary>
    /// 0 turns the missions off, any number above it turns them on, and HintsToo (2) also allows
    /// the finger of TryFingerCTA.
    /// </summary>
    private static int Mode => FirebaseHelper.GetInt("DailyMissionsMode", 1);
    /// <summary>
    /// The default of 4 gives 3, so missions begin once CurrentLevel is 3.
    /// </summary>
    private static int FirstLevel => FirebaseHelper.GetInt("DailyMissionsMinLevel", 4) - 1;

    private IEnumerable<DailyMission> AllMissions => activeMissions.Values.Append(mainMission);

    // ---- progress

    /// <summary>The player has done once what a mission may ask for.</summary>
    /// <param name="tryProgressMulti">Also counts for the mission that asks for more of the same.</param>
    public static void MissionProgress(MissionType type, bool tryProgressMulti = true)
    {
        if (!IsActive || Instance is not { } manager) return;
        // One game played counts for Play5 as well. The inner call passes Play5, which doesn't
        // match this test, so it goes one step deep and no further.
        if (type == MissionType.Play && tryProgressMulti) MissionProgress(MissionType.Play5, tryProgressMulti: false);
        manager.PrepareDay();
        manager.Advance(type, static mission => mission.Progress());
    }

    public void ForceCompleteMission(MissionType type) => Advance(type, static mission => mission.ForceComplete());

    /// <summary>Its reward has been paid.</summary>
    public void ClaimMission(MissionType type)
    {
        Report("DailyMissionClaimed", type);
        // Stored before UpdateMainMission, which reads the main mission's status back from the
        // store: the other way round, a claimed main mission would be shown with its reward still
        // waiting.
        StoreStatus(type, MissionStatus.Claimed);
        if (type == MissionType.CompleteAllMissions) FingerPanel.Instance?.Hide();
        else mainMission.Progress();
        UpdateMainMission(updateProgress: false);
        ShowCount();
    }

    private void Advance(MissionType type, Action<DailyMission> advance)
    {
        // A type that wasn't drawn today, or is completed or claimed already, ends here, so
        // playing on can't complete or report a mission twice.
        if (activeMissions.GetValueOrDefault(type) is not { Status: MissionStatus.Active } mission) return;
        advance(mission);
        Stage.Preferences.SetInt(ProgressKey(type), mission.TimesCompleted);
        if (!mission.IsComplete()) return;
        mission.SetStatus(MissionStatus.Completed);
        MissionComplete(type);
    }

    private void MissionComplete(MissionType type)
    {
        StoreStatus(type, MissionStatus.Completed);
        if (!popup.Active) DailyMissionNotification.Instance?.ShowNotification(MissionsDict[type]);
        Report("DailyMissionCompleted", type);
        AudioManager.Instance.Play("HappyButton");
        ShowCount();
    }

    /// <summary>The main mission counts the rewards that were taken.</summary>
    private void UpdateMainMission(bool updateProgress)
    {
        const MissionType Main = MissionType.CompleteAllMissions;
        int claimed = activeMissions.Values.Count(static mission => mission.Status == MissionStatus.Claimed);
        // With three missions and two claimed, isDone is false and the main mission is stored as
        // Active. The third claim makes it 3 of 3: isDone, and news as long as the store still
        // says Active. MissionComplete then stores Completed, so later calls don't announce it
        // again. An empty day, 0 of 0, isn't done.
        bool isDone = claimed > 0 && claimed == activeMissions.Count, isNews = isDone && StoredStatus(Main) == MissionStatus.Active;
        if (isNews) MissionComplete(Main);
        else if (!isDone) StoreStatus(Main, MissionStatus.Active);
        mainMission.Init(MissionsDict[Main], StoredStatus(Main), claimed, activeMissions.Count, updateProgress);
        if (isDone) Run(TryClaimMainMissionCTA());
    }

    // ---- ways in

    /// <summary>Opens the list, unless the pet needs something first.</summary>
    public void ShowPopup()
    {
        if (!IsActive || BottomMenu.Instance is not { } rooms || !rooms.IsPetFree()) return;
        PrepareDay();
        FingerPanel.Instance?.Hide();
        AppManager.AnalyticsEvent(DIALOG_SHOWN);
        // Once this key exists, TryFingerCTA no longer points at the button.
        Stage.Preferences.SetInt(DIALOG_SHOWN, Stage.Preferences.GetInt(DIALOG_SHOWN) + 1);
        // Set before the popup shows, since its countdown measures against this moment.
        nextDay = MissionDay.Next;
        popup.Active = true;
        list.ScrollToTop();
        UpdateMainMission(updateProgress: true);
    }

    public void ClosePopup()
    {
        FingerPanel.Instance?.Hide();
        popup.Get<PopupFrame>()!.Close();
        hasNewMissions = false;
        ShowCount();
    }

    /// <summary>Makes today's missions ready once the daily reward has gone.</summary>
    public void Init()
    {
        if (IsLive) GameUtils.DelayedActionInvoke(this, RefreshNotification, AfterDailyReward);
    }

    /// <summary>Counts the missions whose reward waits.</summary>
    public void RefreshNotification()
    {
        if (!IsActive || !AppManager.Ready) return;
        PrepareDay();
        ShowCount();
    }

    /// <summary>Points at the missions, once; true when it did.</summary>
    public bool TryFingerCTA()
    {
        if (Stage.Preferences.Has(DIALOG_SHOWN) || Mode != HintsToo || !IsActive || UserData.CurrentLevel != FirstLevel || IconHolder is not { } holder) return false;
        FingerPanel.Instance?.Point(holder, FingerDelay, FingerPanel.PointType.PointUp);
        return true;
    }

    /// <summary>The night has passed over the open list.</summary>
    private void BeginNextDay()
    {
        if (!MissionDay.IsNew) return;
        PrepareDay();
        nextDay = MissionDay.Next;
    }

    private void ShowCount() => IconHolder?.Get<MissionsUIButton>()?.Show(AllMissions.Count(static mission => mission.Status == MissionStatus.Completed), hasNewMissions);

    private IEnumerator<Wait> TryClaimMainMissionCTA()
    {
        if (FingerPanel.Instance is not { } finger || finger.IsActive(delayCountsActive: true)) yield break;
        yield return Wait.Seconds(UntilClaimHint);
        // Asked again after the wait: the player may have closed the list or taken the reward in
        // those two seconds.
        if (popup.Active && mainMission.Status == MissionStatus.Completed)
            finger.Point(mainMission.TakeButton, FingerDelay, FingerPanel.PointType.PointUp, allowInPopup: true);
    }

    private static void Report(string what, MissionType type)
    {
        AppManager.AnalyticsEvent(what, new() { ["type"] = type.ToString() });
        // The main mission is reported a second time under a name of its own, such as
        // DailyMissionClaimedMainMission.
        if (type == MissionType.CompleteAllMissions) AppManager.AnalyticsEvent(what + "MainMission");
    }
}
