using Engine;
using Wubbix.Progress;

namespace Wubbix.App;

/// <summary>How the player and the pet meet. Until the door and the parcel are there, the pet has just arrived.</summary>
public sealed partial class IntroManager : Component
{
    /// <summary>None outside the intro.</summary>
    public static IntroManager? Instance => Stage.Current.Scenes.Get<IntroManager>();

    public static void Build(Scene scene) => scene.Add(new Node("Intro") { new IntroManager() });

    public void StartIntro() => FinishIntro();

    public void FinishIntro()
    {
        if (!UserData.OnBoardingDone) UserData.OnboardingState = PetOnboardingState.TouchForEyes;
        Node.Destroy();
    }
}
