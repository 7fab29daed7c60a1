using Wubbix.Ads;

namespace Wubbix.Pet;

/// <summary>Ways back: from minigames to the pet, and out of the game.</summary>
public sealed partial class WubbixManager
{
    /// <summary>Every minigame leaves through here.</summary>
    /// <param name="showFunArea">To the menu with the other games.</param>
    public void ReturnFromGame(bool showFunArea) => FlowManager.SimpleAdShow(AdFlow.GameDone, () =>
    {
        ShowMainScene();
        if (prevState == State.Sleep) SetAppState(State.Sleep);
        else ReturnToPlayRoom(showFunArea);
        EnableSlimeGraphics();
        CoinsPanel.Instance?.Show();
        WubbixMenu.Instance!.IsActive = true;
        CommonUIManager.NoAdsPopup?.ShowIfNeeded(skipTimeCheck: false);
    });

    public void ReturnFromGameToPrevState()
    {
        ShowMainScene();
        SetAppState(prevState);
        EnableSlimeGraphics();
    }

    /// <summary>For what comes over the pet's rooms: closes all else, games and albums included.</summary>
    public void ClearRoom()
    {
        if (IsRoom(state)) FlowManager.CloseAll(false);
        else ReturnFromGameToPrevState();
    }

    private void ReturnToPlayRoom(bool showFunArea)
    {
        SetAppState(State.Play);
        if (!showFunArea)
        {
            GamesMenu.Instance!.IsActive = false;
            return;
        }
        GamesMenu.Instance!.Show();
        FingerPanel.Instance?.Hide();
    }

    private void ShowMainScene()
    {
        FlowManager.CloseAll(false);
        MusicManager.Instance.FadeTo(MusicManager.Home);
    }

    /// <summary>Whatever is open has its own way back.</summary>
    private void OnBack()
    {
        if (AppManager.Ready && !IsCovered && state is not (State.Dress or State.Game or State.Rhythm)) CommonUIManager.AppQuitPopup?.Show();
    }
}
