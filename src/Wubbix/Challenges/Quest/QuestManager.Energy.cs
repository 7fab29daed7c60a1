/*
 * Handles the wait for energy before a quest can be played. UpdateNoEnergy refreshes the timer
 * until enough has come back, then NoEnergyPanelClose returns to the preview. A film gets there
 * sooner by way of RefillEnergy.
 */
using Wubbix.Ads;

namespace Wubbix.Challenges;

/// <summary>Without energy nothing is cooked. It comes back with time, or with a film.</summary>
public sealed partial class QuestManager
{
    public void NoEnergyPanelShow()
    {
        SetState(State.NoEnergy);
        // The backup is asked about, and its failure reported, only when the first kind has
        // nothing to show.
        panel.NoEnergy.Show(hasVideo: AdManager.IsAvailable(AdFlow.GetEnergy, sendFailureAnalytics: true) || AdManager.IsAvailable(AdFlow.GetEnergyBackup, sendFailureAnalytics: true));
    }

    public void NoEnergyPanelClose()
    {
        panel.NoEnergy.Hide();
        SetState(State.Preview);
        panel.Preview.PlayButton.Fire(QuestPreviewPanel.APPEAR);
    }

    public void OnEnergyAwardClick()
    {
        // Who skips the first kind has seen enough of it.
        if (!AdManager.ShowIfAvailable(AdFlow.GetEnergy, RefillEnergy, onError: NoEnergyPanelClose, onSkip: RefillEnergy))
            AdManager.ShowIfAvailable(AdFlow.GetEnergyBackup, RefillEnergy, onError: NoEnergyPanelClose, onSkip: NoEnergyPanelClose);
    }

    private void UpdateNoEnergy()
    {
        if (Economics.Instance.IsEnergyForQuestAvailable()) NoEnergyPanelClose();
        else panel.NoEnergy.Timer = Economics.Instance.GetEnergyTimerValue();
    }

    private void RefillEnergy()
    {
        // ShowChallenge sets Preview and takes the NoEnergy node away itself, so
        // NoEnergyPanelClose isn't called on this path.
        ShowChallenge();
        panel.Preview.PlayButton.Fire(QuestPreviewPanel.APPEAR);
        Economics.Instance.EnergyAward();
        AudioManager.Instance.Play("GetEnergy");
    }
}
