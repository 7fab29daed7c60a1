namespace Screens;

/// <summary>The game itself, from its start.</summary>
[Exhibits]
static class WholeGame
{
    public static void FirstStart(Stand stand) => Game.Open(stand.Stage);

    public static void MeetingThePet(Stand stand)
    {
        Game.Open(stand.Stage);
        stand.Later(3, () => stand.Tap(420, 740));
        stand.Later(4.5f, () => stand.Tap(300, 980));
    }

    public static void AtHome(Stand stand)
    {
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.Coins = 1250;
        Game.Open(stand.Stage);
    }

    public static void Leaving(Stand stand)
    {
        AtHome(stand);
        stand.Later(4, () => stand.Stage.Keys.Press(Key.Back));
    }

    public static void Settings(Stand stand)
    {
        AtHome(stand);
        stand.Later(4, () => CommonUIManager.SettingsPopup!.Show());
    }
}
