using Wubbix.Minigames;

namespace Wubbix.Progress;

/// <summary>The road of milestones: where the player stands on it, and what each step forward brings.</summary>
public sealed partial class MPService
{
    private const string MILESTONES_FILE = "data/TestData/milestones_test.json";
    private const string DEFAULT_CTA_FEATURES = "RhythmDance,Microphone,Blender,Minigame";

    private MilestoneData[]? milestones;
    private HashSet<PimboFeatureType> featuresWithCTA = [];

    public static MPService Instance => Stage.Current.One<MPService>();

    /// <summary>The player's level is a place on the road. Older ways to count levels are gone.</summary>
    public static bool MilestoneProgressionEnabled => true;

    /// <summary>The screen closes by itself after showing path rewards.</summary>
    public static bool AutoCloseEnabled => FirebaseHelper.GetInt("MPPathRewardsAutoCloseMode", 0) == 1;

    /// <summary>Seconds until an idle player is shown the way out; 0 for never.</summary>
    public static int CloseButtonHandIndicatorDelay => FirebaseHelper.GetInt("MPHandIndicatorOnCloseButtonDelay", 0);

    /// <summary>0 until the list has been read.</summary>
    public static int LastMilestoneIndex => Instance.milestones is { } list ? list.Length - 1 : 0;

    /// <summary>The list is there.</summary>
    public bool IsInitialized { get; private set; }

    public MilestoneData? ActiveMilestone { get; private set; }

    public static int GetMaxLevel() => Instance.GetMilestones().Length - 1;

    public MilestoneData[] GetMilestones() => milestones ?? [];
    public int GetCurrentMilestoneIndex() => currentIndex;
    public float GetCurrentProgress() => progress;
    public string? GetRewardIcon(MilestoneRewardData slot) => slot.Reward.GetIcon();

    /// <summary>Reads the list, before the pet and the shops need its prices.</summary>
    public void PreInitialize()
    {
        if (IsInitialized) return;
        milestones = ReadMilestones();
        if (milestones.Length == 0) return;
        PetMilestones.Instance.Initialize(milestones);
        featuresWithCTA = ReadFeaturesWithCTA();
        IsInitialized = true;
    }

    /// <summary>Takes the player's place on the road, once it can't be replaced by a backup any more.</summary>
    public void Initialize()
    {
        PreInitialize();
        if (milestones is not { Length: > 0 }) return;
        SyncWithPlayer();
        MPRewardsService.Instance.CaptureSnapshotLevelIfNeeded(UserData.CurrentLevel);
        MPRewardsService.Instance.CheckRewards(milestones, UserData.CurrentLevel, UserData.ProgressInLevel);
        MilestoneProgressionBadgeView.Instance?.Initialize(ActiveMilestone!);
        MilestoneProgressionController.Instance?.Initialize(milestones);
        MinigamesService.Instance.Initialize();
        ApplyEarlyGains();
    }

    /// <summary>Follows a change of level that wasn't earned step by step.</summary>
    public void Refresh(int fromLevel, int toLevel)
    {
        if (ActiveMilestone is null) return;
        SyncWithPlayer();
        for (int level = fromLevel; level <= toLevel; level++)
        {
            GiveSilently(milestones![level].MilestoneRewards);
            if (level < toLevel) GiveSilently(milestones[level].PathRewards);
        }
        MilestoneProgressionBadgeView.Instance?.SetMilestone(ActiveMilestone);
        MilestoneProgressionController.Instance?.Refresh(ActiveMilestone);
        SignalBus.Instance.Fire<RefreshMilestoneViewSignal>();
    }

    /// <summary>Follows a player's state that came from a backup.</summary>
    public void ReloadAfterRestore()
    {
        if (ActiveMilestone is null) return;
        SyncWithPlayer();
        MPRewardsService.Instance.Reset();
        MPRewardsService.Instance.CheckRewards(milestones!, UserData.CurrentLevel, UserData.ProgressInLevel);
        MilestoneProgressionBadgeView.Instance?.SetMilestone(ActiveMilestone!);
    }

    private static MilestoneData[] ReadMilestones()
    {
        string remote = FirebaseHelper.GetString("MilestoneProgressionV2", "");
        Log.Message($"[MilestoneProgressionService] Milestones was loaded from Firebase: {remote.Length > 0}");
        return [.. MilestoneDto.ReadList<MilestoneDto>(remote, MILESTONES_FILE).Select(static (entry, index) => new MilestoneData(entry ?? new(), index))];
    }

    private static HashSet<PimboFeatureType> ReadFeaturesWithCTA()
    {
        var types = new HashSet<PimboFeatureType>();
        foreach (string name in FirebaseHelper.GetString("MPFeaturesCardWithCTA", DEFAULT_CTA_FEATURES).Split(','))
            if (Enum.TryParse(name.Trim(), ignoreCase: true, out PimboFeatureType type)) types.Add(type);
        return types;
    }

    private void StandOnPlayersMilestone()
    {
        progress = UserData.ProgressInLevel;
        currentIndex = Math.Min(UserData.CurrentLevel, milestones!.Length - 1);
        ActiveMilestone = milestones[currentIndex];
    }

    private void SyncWithPlayer()
    {
        StandOnPlayersMilestone();
        foreach (var milestone in milestones!)
        {
            int distance = milestone.Index - currentIndex;
            milestone.SetState(distance < 0 ? MilestoneState.Deactivated : distance == 0 ? MilestoneState.Active : MilestoneState.Locked);
            milestone.Progress = distance < 0 ? 1 : distance == 0 ? progress : 0;
        }
    }

    private static void GiveSilently(MilestoneRewardData?[] slots)
    {
        foreach (var slot in slots) MPRewardsService.Instance.TryGiveReward(slot, setFree: false, sendAnalytics: false);
    }
}
