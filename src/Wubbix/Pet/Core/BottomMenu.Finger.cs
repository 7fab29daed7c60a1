using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>Shows players what they haven't found yet.</summary>
public sealed partial class BottomMenu
{
    /// <summary>Seconds until the hand points at a tab.</summary>
    private const float FingerDelay = 1;

    /// <summary>So near to the next milestone, its celebration comes first.</summary>
    private const float NearlyNextLevel = .98f;

    public void SleepCTA() => MenuButtonSleep.ShowCTA();

    /// <summary>The way to the wash room asks to be taken.</summary>
    public void WashCTA()
    {
        if (FirebaseHelper.GetInt("WashCTAFinger", 0) > 0 && !IsIn(WubbixManager.State.Wash))
            FingerPanel.Instance?.Point(MenuButtonWash.ButtonHolder, 3, FingerPanel.PointType.PointDown, hideAfterAnyTouch: true);
        MenuButtonWash.ShowCTA();
    }

    /// <summary>Points at the tab that comes next, unless the player is there.</summary>
    public void ShowFinger()
    {
        if (UserData.ProgressInLevel >= NearlyNextLevel) return;
        var step = UserData.OnboardingState;
        if (step == PetOnboardingState.FirstWash) PointAt(WubbixManager.State.Wash);
        if (step == PetOnboardingState.FirstFeed) PointAt(WubbixManager.State.Eat);
        if (Next(step) is { } next) PointAt(next);
        else if (IsMilestoneScreenNext()) MilestoneProgressionBadgeView.Instance?.Point();
    }

    /// <summary>The last popup has closed, so that there is room for hints again.</summary>
    public void OnPopupClose(string name)
    {
        if (ModalPanel.IsAnyActive()) return;
        ShowFinger();
        DraggableFood.Instance?.ShowFinger();
        Sponge.Instance?.ShowFinger();
        SleepRoomMenu.Instance?.ShowFinger();
        PlayRoomMenu.Instance?.ShowFinger();
    }

    private bool MayDress => Mode > 1 || (Mode == 1 && !PetStatus.Sleeping);

    private WubbixManager.State? Next(PetOnboardingState step)
    {
        if (step == PetOnboardingState.FirstSleep) return WubbixManager.State.Sleep;
        if (!UserData.OnBoardingDone) return null;
        if (UserData.CustomizePressCount <= 0 && UserData.UserOpenedMP == 0)
        {
            if (PetFace.Instance is { IsSick: true }) return WubbixManager.State.Wash;
            return MayDress ? WubbixManager.State.Dress : WubbixManager.State.Sleep;
        }
        bool isPlayNext = (UserData.GamesPressCount < 1 && GamesMenu.Instance is { HasGames: true }) || StickerProgressData.ShowTutorial();
        // Beside a sleeping pet the play room shows nothing to play with.
        return isPlayNext && !PetStatus.Sleeping && UserData.UserOpenedMP > 0 ? WubbixManager.State.Play : null;
    }

    private static bool IsMilestoneScreenNext() =>
        UserData.OnBoardingDone && UserData.UserOpenedMP == 0 && GamesMenu.Instance is not { IsActive: true } && !IsIn(WubbixManager.State.Dress);

    /// <summary>
    /// Whoever has just been led here first does what they came for. Later on the hand goes as soon as the player does
    /// something: it would lie on the sponge and the store.
    /// </summary>
    private void PointAt(WubbixManager.State room)
    {
        if (!IsIn(room) && GetButtonPos(room) is { } tab)
            FingerPanel.Instance?.Point(tab.ButtonHolder, MathF.Max(FingerDelay, Limelight.LookLeft), FingerPanel.PointType.PointDown, hideAfterAnyTouch: UserData.OnBoardingDone);
    }

    private static bool IsIn(WubbixManager.State room) => WubbixManager.Instance?.GetAppState() == room;
}
