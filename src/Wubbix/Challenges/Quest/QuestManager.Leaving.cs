using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Challenges;

/// <summary>On to the next level, or back to the pet.</summary>
public sealed partial class QuestManager
{
    /// <summary>Whether the host congratulates on every slime before the next one.</summary>
    public bool RewardAfterSummary { get; set; }

    /// <param name="level">The next one.</param>
    public void OnPlayContinue(int level)
    {
        if (lastQuestStartSource == QuestStartSource.Replay)
        {
            OnQuestCancelConfirm();
            return;
        }
        CoinCollector.Instance?.Hide();
        if (state == State.Summary && RewardAfterSummary)
        {
            SetState(State.Reward);
            AudioManager.Instance.Play("Reward");
            return;
        }
        Economics.Instance.AddCredits(0, "other", showAnimation: true);
        if (wonCapsule)
        {
            wonCapsule = false;
            GachaOpenPanel.Instance!.Show(GachaSource.Quest, closeAction: StartNext);
        }
        else StartNext();

        void StartNext() => StartLevel(QuestStartSource.Success, showSplash: false, skipAd: false, level);
    }

    /// <summary>The cross. Only where a slime would be lost is the player asked.</summary>
    public void Leave()
    {
        if (IsCooking) OnQuestCancel();
        else OnQuestCancelConfirm();
    }

    /// <summary>There is a slime that would be lost.</summary>
    private bool IsCooking => state is >= State.ProtoSelect and <= State.ChildrenStir;

    public void OnQuestCancel()
    {
        FingerPanel.Instance?.Hide();
        panel.CancelPanel.Active = true;
    }

    public void OnQuestCancelConfirm() => OnQuestFinalize();

    /// <returns>Whether a quest was played.</returns>
    public bool OnQuestFinalize()
    {
        if (!IsActive) return false;
        Report("QuestCancel", ("levelName", currentLevelData.LevelName), ("state", state.ToString()),
            ("proto", userAnswers.ProtoAnswer), ("protoColor", userAnswers.ProtoColorAnswer), ("deco", userAnswers.DecoAnswer), ("decoColor", userAnswers.DecoColorAnswer),
            ("deco2", userAnswers.DecoAnswer2), ("decoColor2", userAnswers.DecoColorAnswer2), ("time", levelTimer), ("previewPlayed", previewPlayed));
        panel.Interactable = wonCapsule = false;
        panel.Snapshot.Hide();
        SetState(State.Inactive);
        // A step that still runs gives back what it has bent, before the pet returns.
        StopRoutines();
        AppManager.Try(LeaveBowl);
        Economics.Instance.InfoPanelShow(isActive: false);
        Economics.Instance.AddCredits(0, "other", showAnimation: true);
        AppManager.UpdateBanner();
        WubbixManager.Instance?.TakeBodyBack();
        return true;
    }
}
