/*
 * Plays the introduction over a bare scene with a slime. Knock only starts it, Parcel adds a
 * scheduled tap, and Splash adds another to Parcel's.
 */
using Wubbix.Slime;

namespace Screens;

/// <summary>The first minute: a knock, a parcel, a splash.</summary>
[Exhibits]
static class Intro
{
    public static void Knock(Stand stand) => Begin(stand);

    public static void Parcel(Stand stand)
    {
        Begin(stand);
        stand.Later(1, () => stand.Tap(300, 700));
    }

    public static void Splash(Stand stand)
    {
        Parcel(stand);
        // Counted from the same moment as the tap of Parcel at 1, so this one follows it by 1.5.
        stand.Later(2.5f, () => stand.Tap(300, 900));
    }

    private static void Begin(Stand stand)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime("lagoon"));
        CommonUIManager.Build(stand.Scene);
        // Set before IntroManager is built and started, so that it finds the pet at the beginning.
        UserData.OnboardingState = PetOnboardingState.Start;
        IntroManager.Build(stand.Scene);
        IntroManager.Instance!.StartIntro();
    }
}
