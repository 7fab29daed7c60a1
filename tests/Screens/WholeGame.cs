/*
 * Starts the whole game with OpenGame and schedules taps, keys or popups shortly after, so that
 * they happen while the pictures are taken.
 */
namespace Screens;

/// <summary>The game itself, from its start.</summary>
[Exhibits]
static class WholeGame
{
    public static void FirstStart(Stand stand) => stand.OpenGame();

    public static void MeetingThePet(Stand stand)
    {
        stand.OpenGame();
        stand.Later(.5f, () => stand.Tap(420, 740));
        stand.Later(2, () => stand.Tap(300, 980));
    }

    public static void AtHome(Stand stand)
    {
        // Written before OpenGame, so that the game starts with a finished onboarding and goes
        // straight home.
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.Coins = 1250;
        stand.OpenGame();
    }

    public static void Leaving(Stand stand)
    {
        AtHome(stand);
        stand.Later(.1f, () => stand.Stage.Keys.Press(Key.Back));
    }

    public static void Settings(Stand stand)
    {
        AtHome(stand);
        stand.Later(.1f, () => CommonUIManager.SettingsPopup!.Show());
    }
}
