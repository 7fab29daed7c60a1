namespace Wubbix.Progress;

/// <summary>A place on the road or in a milestone's box, with the reward that lies there.</summary>
public sealed class MilestoneRewardData : IEquatable<MilestoneRewardData>
{
    private MilestoneRewardData(IMPReward reward, MilestoneRewardDto entry, int milestoneIndex, MPRewardSource source)
    {
        Reward = reward;
        Type = entry.Type;
        IsByRV = entry.IsByRV && reward is MPCreateElementReward;
        MilestoneIndex = milestoneIndex;
        Source = source;
    }

    public IMPReward Reward { get; }
    public MPRewardType Type { get; }
    public MPRewardSource Source { get; }

    /// <summary>-1 for what the player has from the start.</summary>
    public int MilestoneIndex { get; }

    /// <summary>It has been given.</summary>
    public bool IsUnlocked { get; private set; }

    /// <summary>False for what the player has from elsewhere.</summary>
    public bool IsVisible { get; private set; } = true;

    public bool IsByRV { get; }

    /// <summary>Passed long ago; a video still brings it.</summary>
    public bool IsRvPending { get; private set; }

    /// <summary>None when the entry can't be used in this version of the game.</summary>
    public static MilestoneRewardData? TryCreate(MilestoneRewardDto? entry, int milestoneIndex, MPRewardSource source) =>
        entry is not null && MPRewardFactory.Instance.Create(entry) is { } reward ? new(reward, entry, milestoneIndex, source) : null;

    /// <returns>False when the player had it already.</returns>
    public bool TryGive(bool setFree)
    {
        IsUnlocked = true;
        IsRvPending = false;
        return Reward.TryClaim(setFree);
    }

    public void MarkRvPending() => IsRvPending = IsByRV;

    public void SetHidden()
    {
        Log.Message($"[MilestoneProgression] Hidden reward: [ {Reward.GetAssetID()}] in milestone: {MilestoneIndex}");
        IsVisible = false;
    }

    public bool IsGiven() => Reward.IsGiven();

    /// <summary>Equal when they give the same thing, wherever they lie.</summary>
    public bool Equals(MilestoneRewardData? other) => other is not null && Type == other.Type && Reward.GetAssetID() == other.Reward.GetAssetID();

    public override bool Equals(object? obj) => Equals(obj as MilestoneRewardData);
    public override int GetHashCode() => HashCode.Combine(Type, Reward.GetAssetID());
}
