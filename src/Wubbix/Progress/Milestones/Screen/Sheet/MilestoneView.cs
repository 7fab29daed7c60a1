using System.Numerics;

namespace Wubbix.Progress;

/// <summary>One milestone on its sheet of paper: the box with its rewards, and the road from there to the next milestone.</summary>
public sealed partial class MilestoneView : Component
{
    private readonly List<PooledItem> decos = [];

    public MilestoneData? Data { get; private set; }
    public MilestoneRewardsView RewardsView { get; }
    public MilestoneIconView NextMilestoneIcon { get; }

    /// <summary>The road of the side that the sheet now has.</summary>
    public MilestoneProgressController Road => isMirrored ? rightProgress : leftProgress;

    /// <summary>Where the box lies on the sheet, and with it the beginning of the road.</summary>
    public Vector2 PathAnchor => RewardsView.Node.Rect!.Position;

    private MilestoneState State => replay.StateOf(Data!);

    /// <param name="next">None for the last one.</param>
    /// <param name="mirrored">Every other sheet is, so that the road winds on.</param>
    public void Setup(MilestoneData current, MilestoneData? next, bool mirrored)
    {
        Data = current;
        isMirrored = mirrored;
        ApplyLayout();
        for (int i = 0; i < pathRewards.Length; i++) pathRewards[i].Setup(current.PathRewards.ElementAtOrDefault(i), replay);
        RewardsView.Setup(current.MilestoneRewards, replay);
        ApplyTheme(current.Theme, MilestoneProgressionCreateData.Instance.GetColors(current.Index));
        NextMilestoneIcon.Show(next is not null && replay.StateOf(next) == MilestoneState.Locked ? next.Theme.MilestoneIcon : null, itemsPool);
        // The pet may ride on another sheet by now.
        Road.SetPet(null);
        Road.SetProgress(replay.ProgressOf(current));
        ShowPet();
    }

    /// <summary>Another milestone is the present one now.</summary>
    public void UpdateState()
    {
        UpdateDecoState();
        ShowPet();
    }

    /// <summary>Only round the present milestone do the stickers live.</summary>
    public void UpdateDecoState()
    {
        for (int i = 0; i < decos.Count; i++) decos[i].OnAcquire(State, pace: .85f + .1f * i);
    }

    public MilestoneCardView GetPathReward(int index) => pathRewards[index];

    /// <summary>On the road or in the box.</summary>
    public MilestoneCardView? GetCard(MilestoneRewardData reward) =>
        reward.Source == MPRewardSource.milestone ? RewardsView.GetCard(reward) : Array.Find(pathRewards, card => card.Node.Active && reward.Equals(card.RewardData));

    /// <summary>The pet looks at what it will reach next.</summary>
    public void LookAhead()
    {
        int ahead = Array.FindIndex(MPRewardsService.Thresholds, threshold => threshold > Road.GetProgress());
        while (ahead >= 0 && ahead < pathRewards.Length && !pathRewards[ahead].Node.Active) ahead++;
        pet.Goal = ahead >= 0 && ahead < pathRewards.Length ? pathRewards[ahead].Node : NextMilestoneIcon.Node;
    }

    /// <summary>The box opens: rays and paper fly, and the pet comes up behind it to see.</summary>
    public async Task AnimateRewardsArea(RevealStage stage, CancellationToken stop)
    {
        var timing = MPAnimationsConfigs.Instance.GetConfig<DurationAnimationConfig>(MPAnimationType.FestiveEffect);
        stage.Celebrate(RewardsView.Node);
        stage.Lift(pet.Node, inFront: false);
        pet.Node.SendToBack();
        await pet.RiseBehind(timing, stop);
    }

    private void ShowPet()
    {
        if (State == MilestoneState.Active)
        {
            if (pet.Node.Parent is null) petPlace.Add(pet.Node);
            else if (pet.Node.Parent != petPlace) pet.Node.MoveTo(petPlace, keepWorldPlace: false);
            pet.Cards = [.. pathRewards.Where(static card => card.Node.Active).Select(static card => card.Node.Parent!.Rect!.Position)];
            Road.SetPet(pet);
            LookAhead();
            foreach (var card in pathRewards) card.PrepareReveal(MPAnimationType.PathReward);
        }
        else Road.SetPet(null);
    }

    private void ApplyTheme(ThemeData theme, ThemeColorData colors)
    {
        RewardsView.ApplyTheme(theme, colors, itemsPool);
        background.SetTheme(theme, colors);
        foreach (var deco in decos)
        {
            deco.OnRelease();
            itemsPool.Release(deco);
        }
        decos.Clear();
        foreach (var deco in theme.Decos)
        {
            if (deco.PositionIndex >= 0 && deco.PositionIndex < decoPositions.Length)
                decos.Add(itemsPool.Acquire(deco.Picture, decoPositions[deco.PositionIndex], deco.Scale));
            else Log.Warning($"[MilestoneView] Deco PositionIndex {deco.PositionIndex} out of range (decoPositions.Length={decoPositions.Length})");
        }
        UpdateDecoState();
    }
}
