/*
 * Decides what a press on the room's buttons starts and where the finger points. The constructor
 * hands the press methods to the buttons as their actions. ShowFinger runs at the end of OnShow
 * and goes by the holders' Active flags and the press counts in UserData. OnGames raises one of
 * those counts, which changes what the finger and the wheel button do next.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Minigames;

namespace Wubbix.Pet;

/// <summary>Where the buttons lead, and which of them the finger shows.</summary>
public sealed partial class PlayRoomMenu
{
    private const float FingerDelay = .3f;

    public void OnGames()
    {
        // Has to come before the count goes up, since only the very first press takes the finger
        // away here.
        if (UserData.GamesPressCount == 0) FingerPanel.Instance?.Hide();
        UserData.GamesPressCount++;
        // Whoever has seen the games finds the wheel too.
        SetLuckyWheelButton();
        GamesMenu.Instance?.Show();
        AppManager.AnalyticsEvent("ShowGamesArea");
    }

    /// <summary>Lets the pet dance.</summary>
    public void OnRhythmPress()
    {
        // The first case that fits wins: locked, sick, free, video, no video. A locked button can
        // be pressed because RhythmShowMode 1 shows it early. The badge decides whether a video is
        // due, so it must be up to date.
        if (!IsUnlocked(PimboFeatureType.RhythmDance)) CommonUIManager.LockedInLevelMessage?.ShowBeside(RhythmButtonHolder);
        else if (PetFace.Instance is { IsSick: true }) BottomMenu.Instance?.WashCTA();
        else if (!rhythmRVBadge.Active) RhythmGame.Instance?.StartGame();
        else if (AdManager.IsAvailable(AdFlow.BuyRhythm, sendFailureAnalytics: true)) AdManager.TryShowAd(AdFlow.BuyRhythm, () => RhythmGame.Instance?.StartGame(), Nothing, Nothing, Nothing);
        else InAppMessage.Show("Ad Not Available. Check your internet connection.");

        // For the ad's other three callbacks; the dance starts only from the first one.
        static void Nothing() { }
    }

    /// <summary>Lets the pet repeat what it hears.</summary>
    public void OnVoiceRecordPressed()
    {
        // Needs no check for the unlocked feature, because SetVoiceRepeatButton shows the button
        // only when it is unlocked.
        if (PetFace.Instance is { IsSick: true }) BottomMenu.Instance?.WashCTA();
        else if (IsAwakeAndKnown) AudioDetection.Instance?.StartMinigame();
    }

    /// <summary>Points at what there is to play with.</summary>
    public void ShowFinger()
    {
        // Sleep has to be handled before the next line, which returns for a sleeping pet and would
        // leave the finger where it was.
        if (IsActive && PetStatus.Sleeping) FingerPanel.Instance?.Hide();
        if (!IsActive || !IsAwakeAndKnown) return;
        bool isMilestoneScreenKnown = UserData.UserOpenedMP > 0;
        // The order is the priority. With CustomizePressCount 2, GamesPressCount 0 and
        // UserOpenedMP 1, the games win even if a sticker tutorial is due. If no case fits, the
        // finger stays as it is.
        if (GamesButtonHolder.Active && UserData.CustomizePressCount > 0 && UserData.GamesPressCount == 0 && isMilestoneScreenKnown) PointAt(GamesButtonHolder);
        else if (StickersButtonHolder.Active && StickerProgressData.ShowTutorial()) PointAt(StickersButtonHolder);
        else if (DailyMissionsManager.Instance is { } missions && missions.TryFingerCTA()) return;
        else if (UserData.CustomizePressCount == 0) BottomMenu.Instance?.ShowFinger();
        else if (isMilestoneScreenKnown || GamesMenu.Instance is { IsActive: true }) FingerPanel.Instance?.Hide();
    }

    private static void PointAt(Engine.Node button) =>
        FingerPanel.Instance?.Point(button, FingerDelay, FingerPanel.PointType.PointDown);
}
