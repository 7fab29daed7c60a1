/*
 * Takes the player from room to room when a tab is pressed. OnPressToggle looks for reasons to
 * stay, then tries an ad, and changes the room through WubbixManager. With an ad the change waits
 * in a callback; otherwise it happens at once. The delay before ads comes from InitMode, which has
 * to run first.
 */
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>What lies between a tab and its room: reasons to stay, an ad, and offers on arrival.</summary>
public sealed partial class BottomMenu
{
    private const string TAB_SWITCH_GRACE_KEY = "TabSwitchGraceKey";

    /// <summary>Goes to a room, then does what is to be done there.</summary>
    public void OnPressToggle(WubbixManager.State state, Action? action = null)
    {
        var manager = WubbixManager.Instance!;
        if (PetFace.Instance is { } face && !face.IsTabSwitchingAvailable()) return;
        // With a tab of its own the dress room is closed to a sleeping pet. In mode 0 it is
        // reached from the sleep room, so sleep is no hindrance; sickness is one in both.
        if (state == WubbixManager.State.Dress && !IsPetFree(maySleep: Mode != 1)) return;
        if (state == manager.GetAppState()) return;
        AppManager.InitAds();
        if (IsTimeForAd())
        {
            if (ShowAdThenGo(state, action)) return;
            if (UserData.ExtraOnboardingDone && CommonUIManager.RatePopup is { } rating && rating.ShowIfNeeded())
            {
                manager.SetAppState(state);
                return;
            }
        }
        manager.SetAppState(state);
        action?.Invoke();
        ShowOffers();
    }

    /// <summary>A pet that sleeps or is sick has something else to do first, and shows what.</summary>
    public bool IsPetFree(bool maySleep = false)
    {
        var from = WubbixManager.Instance!.GetAppState();
        if (!maySleep && PetStatus.Sleeping)
        {
            if (from == WubbixManager.State.Sleep) SleepRoomMenu.Instance?.LampCTA();
            else SleepCTA();
            return false;
        }
        if (PetFace.Instance is not { IsSick: true }) return true;
        if (from == WubbixManager.State.Wash) WashRoom.Instance?.ShowCureCTA();
        else WashCTA();
        return false;
    }

    /// <summary>
    /// The order counts: permissions are requested only after the checks before them have passed,
    /// so not during onboarding or the grace period. A request that returns true takes the place of
    /// the ad.
    /// </summary>
    private static bool IsTimeForAd() =>
        UserData.OnBoardingDone && !FlowManager.DelayAdsUntilGames() && !IsInGracePeriod() && !MPRewardsService.InTransition
        && !NotifHelper.RequestAllPermissionsForStage(RequestStage.TabChange) && UserData.CustomizePressCount >= 1;

    private static bool IsInGracePeriod()
    {
        var now = Engine.Stage.Current.Clock.UtcNow;
        var start = GameUtils.GetPastDate(TAB_SWITCH_GRACE_KEY, now.AddDays(-999));
        return now < start.ToUniversalTime().AddSeconds(FirebaseHelper.GetFloat("AdTabSwitchingGraceTime", 0));
    }

    /// <summary>True when there was an ad; the player arrives after it.</summary>
    private bool ShowAdThenGo(WubbixManager.State state, Action? action)
    {
        // Parts of days count: with a delay of 2, 47 hours are 1.96 days and too few, 48 are
        // enough.
        if ((Clock.UtcNow - AppManager.FirstRunTime).TotalDays >= tabAdFlowDelay)
        {
            AppManager.BusyPanelShow(true);
            // After true the busy panel stays up until Arrive takes it down, and the caller must
            // not change the room itself.
            if (AdManager.ShowIfAvailable(AdFlow.TabChange, Arrive)) return true;
            AppManager.BusyPanelHide();
        }
        return false;

        void Arrive()
        {
            WubbixManager.Instance?.SetAppState(state);
            action?.Invoke();
            AppManager.BusyPanelHide();
            CommonUIManager.NoAdsPopup?.ShowIfNeeded(skipTimeCheck: FirebaseHelper.GetBool("NoAdsPopupForceAfterTabAd", false));
        }
    }

    private static void ShowOffers()
    {
        if (MPRewardsService.InTransition) return;
        if (CommonUIManager.SeasonRewardPanel is { } season && season.ShowIfNeeded()) return;
        if (CommonUIManager.DailyEmotionsManager is { } emotions && emotions.ShowIfNeeded()) return;
        // Panels are checked again for the last offer, because the no-ads popup may just have
        // opened.
        if (!ModalPanel.IsAnyActive()) CommonUIManager.NoAdsPopup?.ShowIfNeeded(skipTimeCheck: false);
        if (UserData.OnBoardingDone && !ModalPanel.IsAnyActive()) HitTheMoleManager.ShowIfNeeded();
    }
}
