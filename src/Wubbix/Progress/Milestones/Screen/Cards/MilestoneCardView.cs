using System.Numerics;
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>A reward on a card. It lies face down until the player has won it, then it leads to where the reward is used.</summary>
public sealed partial class MilestoneCardView : Component
{
    private MilestoneReplay replay = null!;
    private bool isRvLocked;

    public MilestoneRewardData? RewardData { get; private set; }

    /// <summary>Face up.</summary>
    public bool IsRevealed { get; private set; }

    /// <summary>Where the tutorial finger points.</summary>
    public Node PointerPosition { get; } = new("PointerPosition", Rect.Centre(0, 0).Shift(0, -20));

    public void Setup(MilestoneRewardData? reward, MilestoneReplay shown)
    {
        replay = shown;
        bool isKnown = reward is not null && reward == RewardData;
        RewardData = reward;
        Node.Active = reward is { IsVisible: true };
        if (!Node.Active) return;
        isRvLocked = reward!.IsRvPending && !reward.IsUnlocked;
        ShowReward(reward);
        if (isKnown) Flip(IsFaceUp);
        else TurnAtOnce(IsFaceUp);
    }

    /// <summary>Turns the card over, if it doesn't lie so already.</summary>
    public void Flip(bool faceUp)
    {
        if (IsRevealed == faceUp) return;
        IsRevealed = faceUp;
        Node.Play(TurnsOver);
    }

    /// <summary>Called halfway through a turn, when only the card's edge is seen.</summary>
    public void ShowFace()
    {
        front.Active = IsRevealed;
        back.Active = !IsRevealed;
    }

    /// <summary>Has a card that may soon be turned over drawn as large as it will be then.</summary>
    public void PrepareReveal(MPAnimationType kind)
    {
        if (Node.Active && !IsRevealed) Image.PrepareBelow(Node, MPAnimationsConfigs.Instance.GetConfig<FlyAndScaleAnimationConfig>(kind).TargetScale);
    }

    /// <summary>Flies to the middle, turns over, and flies back.</summary>
    public async Task PlayRevealAnimation(MPAnimationType kind, RevealStage stage, CancellationToken stop)
    {
        var timing = MPAnimationsConfigs.Instance.GetConfig<FlyAndScaleAnimationConfig>(kind);
        var wayBack = MPAnimationsConfigs.Instance.GetConfig<DurationAnimationConfig>(MPAnimationType.FlyBack);
        stage.Lift(Node);
        var (start, size) = (Node.LocalPosition, Node.Scale);
        await Node.TweenNormalizedAsync(timing, timing.Duration, share => Fly(start, default, size, size * timing.TargetScale, share), stop);
        replay.Reveal(RewardData!);
        Flip(true);
        stage.ShowSun();
        await Node.DelayAsync(timing.DelayBeforeReturn, stop);
        stage.HideSun();
        await Node.TweenNormalizedAsync(wayBack, wayBack.Duration, share => Fly(default, start, size * timing.TargetScale, size, share), stop);
        stage.PutBack(Node);
    }

    private void OnCardClicked()
    {
        if (!IsRevealed) Log.Message("[Milestone Progression] Reward is not earned yet");
        else if (PetFace.Instance is { IsSick: true }) MilestoneProgressionController.Instance?.PointAtWayBack(delay: .3f);
        else if (isRvLocked) MilestoneRVClaimPopup.Instance?.Show(RewardData!, OnClaimed);
        else GoToReward();
    }

    private void GoToReward()
    {
        AppManager.AnalyticsEvent("RewardClick", new()
        {
            ["rewardType"] = RewardData!.Source.ToString(),
            ["cardType"] = RewardData.Type.ToString(),
            ["rewardAssetID"] = RewardData.Reward.GetAssetID(),
            ["currentMilestone"] = RewardData.MilestoneIndex,
        });
        MPRewardsService.Instance.GoToRewardScreen(RewardData);
    }

    /// <summary>The player has watched the video.</summary>
    private void OnClaimed()
    {
        isRvLocked = false;
        ShowReward(RewardData!);
        MPRewardsService.Instance.GoToRewardScreen(RewardData!);
    }

    /// <summary>The first milestone keeps its secrets until the player has opened the road for the first time.</summary>
    private bool IsFaceUp =>
        (isRvLocked || RewardData!.IsUnlocked) && replay.HasSeen(RewardData!) && (RewardData!.MilestoneIndex != 0 || UserData.UserOpenedMP != 0 || UserData.IsOld);

    private void TurnAtOnce(bool faceUp)
    {
        IsRevealed = faceUp;
        ShowFace();
    }

    private void Fly(Vector3 from, Vector3 to, float sizeFrom, float sizeTo, float share)
    {
        Node.LocalPosition = Vector3.Lerp(from, to, share);
        Node.Scale = float.Lerp(sizeFrom, sizeTo, share);
    }
}
