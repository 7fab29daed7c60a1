/*
 * Decides what can be seen and tapped around the bed. RefreshButtons works out the buttons that
 * depend on sleep, onboarding progress and remote settings; SetSleep calls it when the room is
 * laid out, and SetUiVisability when the screen is cleared or filled again. SetUiVisability also
 * switches the bed, the lamp and the bars of other menus.
 */
using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>What else there is to do at the bed.</summary>
public sealed partial class SleepRoomMenu
{
    /// <summary>A pet that is nearly awake doesn't count sheep.</summary>
    private const float NoSheepFrom = .95f;

    public void OnSheep() => MinigameTable.Sheep.Open();

    public void OnCustomize()
    {
        FingerPanel.Instance?.Hide();
        if (PetFace.Instance is { IsSick: true }) BottomMenu.Instance?.WashCTA();
        else WubbixManager.Instance?.SetAppState(WubbixManager.State.Dress);
    }

    /// <summary>Counts what is new on the way to the dress room.</summary>
    public void SetCountNewBadge() => countNew.Show(CreateData.Instance.GetNewCount(all: true));

    /// <summary>Clears the screen for a pet that acts, and fills it again.</summary>
    public void SetUiVisability(bool show)
    {
        if (BottomMenu.Instance is { } tabs) tabs.IsActive = show;
        LampButton.Active = bed.Node.Active = show;
        RefreshButtons();
        // Has to follow RefreshButtons, which knows nothing of show and would light this button
        // again for a pet that is awake.
        if (!show) loveButton.Active = false;
        if (show)
        {
            ServiceButtons.Instance?.Refresh();
            WubbixManager.Instance?.RefreshTop();
        }
        else HideTop();
    }

    private static void HideTop()
    {
        ServiceButtons.Instance?.HideNow();
        CoinsPanel.Instance?.Hide();
        MilestoneProgressionBadgeView.Instance!.IsActive = false;
        if (TopMenu.Instance is { } top) top.IdHolder.Active = top.MissionsHolder.Active = false;
    }

    private void RefreshButtons()
    {
        bool isAsleep = PetStatus.Sleeping;
        // Without a BottomMenu the pattern fails and the button stays hidden, so the next line can
        // use Instance unchecked.
        customizeButtonHolder.Active = BottomMenu.Instance is { Mode: 0 } && !isAsleep && UserData.OnboardingState >= PetOnboardingState.FirstDress;
        if (customizeButtonHolder.Active) BottomMenu.Instance!.SetCountNewBadge();
        energyDrink.Active = isAsleep && UserData.OnBoardingDone;
        sheepButton.Active = isAsleep && UserData.OnBoardingDone && AreSheepOut();
        if (sheepButton.Active) sheepButton.GetBelow<SheepItem>()!.Show(FirebaseHelper.GetFloat("SheepDelayMinutes", 0) * 60, randomSize: false);
        loveButton.Active = !isAsleep && UserData.OnBoardingDone && PimboFeatureService.Instance.IsFeatureAvailable(PimboFeatureType.PimboInLove);
    }

    /// <summary>
    /// CurrentLevel counts from 0, the setting from 1: a SheepMinLevel of 5 is met from
    /// CurrentLevel 4. Mode 1 ignores wakefulness, mode 2 wants it below .95, other modes keep the
    /// sheep away.
    /// </summary>
    private static bool AreSheepOut() =>
        UserData.CurrentLevel + 1 >= FirebaseHelper.GetInt("SheepMinLevel", 0) && FirebaseHelper.GetInt("SheepMode", 2) switch
        {
            1 => true,
            2 => PetStatus.Wakefullness < NoSheepFrom,
            _ => false,
        };
}
