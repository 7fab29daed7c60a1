namespace Wubbix.Progress;

/// <summary>Decides which rewards the player sees on the road, and gives them.</summary>
public sealed class MPRewardsService : IDisposable
{
    public const string SNAPSHOT_LEVEL_KEY = "mp.snapshotLevel";

    private readonly HashSet<MilestoneRewardData> uniqueRewards = [];
    private readonly SignalBus signals = SignalBus.Instance;
    private int? snapshotLevel;

    public MPRewardsService() => signals.AddListener<AssetUnlockedSignal>(OnAssetUnlockedSignal);

    public static MPRewardsService Instance => Stage.Current.One<MPRewardsService>();

    /// <summary>How far on the way to the next milestone each path reward lies.</summary>
    public static float[] Thresholds { get; } = [.25f, .5f, .75f];

    /// <summary>The player is being taken from a reward's card to the place where it is used.</summary>
    public static bool InTransition
    {
        get => Stage.Current.One<Transition>().IsRunning;
        private set => Stage.Current.One<Transition>().IsRunning = value;
    }

    /// <summary>The level at which the player met milestones for the first time; whatever lies before it was passed without them.</summary>
    public int SnapshotLevel => snapshotLevel ??= Stage.Current.Preferences.GetInt(SNAPSHOT_LEVEL_KEY);

    public void TryGiveReward(MilestoneRewardData? slot, bool setFree, bool sendAnalytics)
    {
        if (slot is null || !slot.TryGive(setFree) || !sendAnalytics) return;
        AppManager.AnalyticsEvent("RewardGiven", new()
        {
            ["rewardType"] = slot.Source.ToString(),
            ["cardType"] = slot.Type.ToString(),
            ["rewardAssetID"] = slot.Reward.GetAssetID(),
            ["currentMilestone"] = slot.MilestoneIndex,
            ["counter"] = slot.Source == MPRewardSource.path ? ++UserData.PathRewardCounter : ++UserData.MilestoneRewardCounter,
        });
    }

    /// <summary>What the player has from the start needn't be won again.</summary>
    public void RegisterPreUnlockedRewards(MilestoneRewardData slot) => uniqueRewards.Add(slot);

    public void CaptureSnapshotLevelIfNeeded(int level)
    {
        var stored = Stage.Current.Preferences;
        if (stored.Has(SNAPSHOT_LEVEL_KEY)) return;
        stored.SetInt(SNAPSHOT_LEVEL_KEY, level);
        snapshotLevel = level;
        if (level > 0) KeepOwnedFood();
        stored.Flush();
    }

    /// <summary>Gives what the player has reached already, and hides what can't be won any more.</summary>
    public void CheckRewards(IReadOnlyList<MilestoneData> milestones, int level, float progress)
    {
        foreach (var milestone in milestones)
        {
            foreach (var slot in milestone.MilestoneRewards) CheckReward(slot, level >= milestone.Index);
            for (int i = 0; i < milestone.PathRewards.Length; i++)
                CheckReward(milestone.PathRewards[i], milestone.Index < level || milestone.Index == level && progress >= Thresholds[i]);
        }
    }

    /// <summary>Leaves the milestone screen for the place where the reward is used.</summary>
    public void GoToRewardScreen(MilestoneRewardData slot)
    {
        InTransition = true;
        try
        {
            MilestoneProgressionController.Instance?.HidePanel();
            slot.Reward.GoTo();
        }
        catch (Exception e)
        {
            Log.Error("[MilestoneProgression] Failed to navigate to reward screen: " + e.Message);
        }
        finally
        {
            InTransition = false;
        }
    }

    public void Reset()
    {
        uniqueRewards.Clear();
        snapshotLevel = null;
    }

    /// <summary>Stops following what the player gets elsewhere.</summary>
    public void Dispose() => signals.RemoveListener<AssetUnlockedSignal>(OnAssetUnlockedSignal);

    private void CheckReward(MilestoneRewardData? slot, bool isReached)
    {
        if (slot is null) return;
        if (!uniqueRewards.Add(slot)) slot.SetHidden();
        else if (slot.Reward is MPCreateElementReward { Element: { IsConsumable: false } element }) ApplyVisibility(slot, element, isReached);
        else if (isReached) GiveSilently(slot);
        else if (slot.IsGiven()) slot.SetHidden();
    }

    private void ApplyVisibility(MilestoneRewardData slot, CreateElement element, bool isReached)
    {
        if (!element.IsLockedInMP || slot.MilestoneIndex < SnapshotLevel) GiveSilently(slot);
        else if (!element.IsLockedInAlbum) slot.SetHidden();
        else if (isReached && slot.IsByRV) slot.MarkRvPending();
        else if (isReached) GiveSilently(slot);
    }

    private void GiveSilently(MilestoneRewardData slot) => TryGiveReward(slot, setFree: false, sendAnalytics: false);

    /// <summary>Who played before there were milestones goes on eating what is in the fridge.</summary>
    private static void KeepOwnedFood()
    {
        foreach (var food in CreateData.Instance.FoodItems)
            if (UserData.Instance.GetElementInventory(food) > 0) food.MPUnlock();
    }

    /// <summary>What the player gets elsewhere needn't lie on the road any more.</summary>
    private void OnAssetUnlockedSignal(AssetUnlockedSignal signal)
    {
        if (!signal.Element.IsLockedInMP) return;
        foreach (var slot in uniqueRewards)
        {
            if (slot.Reward is not MPCreateElementReward reward || reward.Element != signal.Element) continue;
            slot.SetHidden();
            MilestoneProgressionBadgeView.Instance?.CheckCard(slot);
            return;
        }
    }

    private sealed class Transition
    {
        public bool IsRunning;
    }
}
