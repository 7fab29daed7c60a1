using Wubbix.App;
using Wubbix.Progress;

namespace Wubbix.Pet;

public sealed partial class PetFace
{
    private const float FingerDelay = 1.5f;

    /// <summary>Shows a new player where to touch the pet.</summary>
    public void ShowFinger()
    {
        if (FingerPanel.Instance is not { } finger) return;
        switch (UserData.OnboardingState)
        {
            case PetOnboardingState.TouchForEyes:
                finger.PlaySample(FingerDelay, "PlayForEyes");
                break;
            case PetOnboardingState.TouchForMouth:
                finger.PlaySample(FingerDelay, "PlayForMouth");
                break;
            case PetOnboardingState.FirstPlay:
                finger.StirSample(FingerDelay);
                break;
        }
    }
}
