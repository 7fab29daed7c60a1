namespace Wubbix.Collections;

/// <summary>One mission on the list: how far it is, what it pays, and the way to it.</summary>
public sealed partial class DailyMission : Component
{
    private const float UntilCoinFlies = .7f, FillSeconds = .5f;

    private MissionType type;
    private MissionReward missionReward;
    private int timesToComplete = 1;

    public MissionStatus Status { get; private set; }
    public int TimesCompleted { get; private set; }

    /// <summary>The list puts the missions into another order.</summary>
    public Action? StatusChanged { get; set; }

    /// <summary>The sticker that it would bring is paid in coins.</summary>
    private bool HasNoStickerLeft => missionReward == MissionReward.Sticker && !(StickersCreateData.IsStickersActivated && StickersCreateData.Instance.HasStickersToComplete());

    /// <summary>What it pays, in coins; -1 for what isn't coins.</summary>
    private int Coins => HasNoStickerLeft ? Winnings.CoinsForSticker : CoinsOf(missionReward);

    private float Share => Math.Clamp((float)TimesCompleted / timesToComplete, 0, 1);

    /// <param name="updateProgress">False while the bar is on its way.</param>
    public void Init(MissionData data, MissionStatus status, int progress, int timesToComplete, bool updateProgress)
    {
        (type, missionReward, this.timesToComplete) = (data.Type, data.RewardType, Math.Max(1, timesToComplete));
        TimesCompleted = Math.Clamp(progress, 0, this.timesToComplete);
        ShowContent(data);
        ShowProgress(updateProgress);
        Status = status;
        ShowStatus();
    }

    public void SetStatus(MissionStatus status)
    {
        if (Status == status) return;
        Status = status;
        ShowStatus();
        if (IsLive) paper.Node.Play(Motions.Hop);
        StatusChanged?.Invoke();
    }

    /// <summary>The sticker book may be full by now.</summary>
    protected override void OnEnable()
    {
        if (!isMain) ShowReward();
    }

    /// <summary>One step further.</summary>
    public void Progress()
    {
        if (IsComplete()) return;
        TimesCompleted++;
        ShowProgress(updateBar: !isMain);
        if (isMain) Tween.Value(Node, bar.Value, Share, FillSeconds, value => bar.Value = value, EaseFunc.Linear);
    }

    public void ForceComplete()
    {
        TimesCompleted = timesToComplete;
        ShowProgress(updateBar: true);
    }

    public bool IsComplete() => TimesCompleted >= timesToComplete;

    /// <summary>What a reward pays, in coins; -1 for what isn't coins.</summary>
    public static int CoinsOf(MissionReward reward)
    {
        float small = FirebaseHelper.GetFloat("CreditsFactorDailyMission", 200);
        return reward switch
        {
            MissionReward.CoinsSmall => (int)small,
            MissionReward.CoinsMedium => (int)(2 * small),
            MissionReward.CoinsLarge => (int)(4 * small),
            _ => -1,
        };
    }

    public void ClaimMission()
    {
        if (Status != MissionStatus.Completed)
        {
            Log.Error("Claim should not be available");
            return;
        }
        SetStatus(MissionStatus.Claimed);
        claimedOverlay.Play(Motions.SlapOn);
        AudioManager.Instance.Play("HappyButton");
        AudioManager.Instance.Play("Stamp");
        // All is stored by the end of this frame: the reward and that it was taken.
        DailyMissionsManager.Instance?.ClaimMission(type);
        Pay();
    }

    public void GoToMission()
    {
        DailyMissionsManager.Instance?.ClosePopup();
        MissionGoal.Go(type);
    }

    private void Pay()
    {
        switch (missionReward)
        {
            case MissionReward.Chest:
                DailyMissionsManager.Instance?.ClosePopup();
                CommonUIManager.ChestPanel?.Show(ChestPanel.Source.DailyReward, 0);
                break;
            case MissionReward.Sticker when !HasNoStickerLeft:
                Winnings.Keep(Prize.Sticker);
                DailyMissionsManager.Instance?.ClosePopup();
                Winnings.GiveSticker();
                break;
            default: PayCoins(Coins); break;
        }
    }

    private void PayCoins(int amount)
    {
        UserData.Instance.AddCoins(amount, "other", showAnimation: true);
        GameUtils.DelayedActionInvoke(this, () => CoinsPanel.Instance?.OneCoinFly(prize.Node), UntilCoinFlies);
    }
}
