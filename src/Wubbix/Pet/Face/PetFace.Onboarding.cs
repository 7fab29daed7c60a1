using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet's first minute: the player wakes its eyes, then its mouth, then plays with it.</summary>
public sealed partial class PetFace
{
    private const float HintDelay = 1.5f, NextHintDelay = 5;

    /// <summary>Where the hand shows how to play, so that the face can be seen enjoying it. In pixels from the middle of the screen, y up.</summary>
    public static readonly Vector2 Belly = new(0, -240);

    private static bool IsBeginning => UserData.OnboardingState < PetOnboardingState.FirstPlay;

    public void ShowFinger()
    {
        switch (UserData.OnboardingState)
        {
            case PetOnboardingState.TouchForEyes: FingerPanel.Instance?.PlaySample(HintDelay, "PlayForEyes"); break;
            case PetOnboardingState.TouchForMouth: FingerPanel.Instance?.PlaySample(HintDelay, "PlayForMouth"); break;
            case PetOnboardingState.FirstPlay: FingerPanel.Instance?.StirSample(HintDelay, Belly); break;
        }
    }

    public void OnFingerDown(Finger finger)
    {
        if (!Slimer.IsTouchingSlime(finger)) return;
        switch (UserData.OnboardingState)
        {
            case PetOnboardingState.TouchForEyes: GrowEyes(); break;
            case PetOnboardingState.TouchForMouth when expressions.State != "PetFaceAppearEyes": GrowMouth(); break;
            case PetOnboardingState.FirstPlay:
                FingerPanel.Instance?.Hide();
                GameUtils.DelayedActionInvoke(this, ShowFinger, NextHintDelay);
                break;
        }
    }

    /// <summary>The clip calls it.</summary>
    public void EyesAppearEnded()
    {
        foreach (var finger in Stage.Fingers.Active)
        {
            if (!Slimer.IsTouchingSlime(finger)) continue;
            GrowMouth();
            return;
        }
        ShowFinger();
    }

    /// <summary>The clip calls it.</summary>
    public void MouthAppearEnded()
    {
        UserData.OnboardingState = PetOnboardingState.FirstPlay;
        animator.Set(Now, false);
        animator.Fire(Idle);
        ShowFinger();
    }

    private void GrowEyes()
    {
        FingerPanel.Instance?.Hide();
        animator.Fire("AppearEyes");
        UserData.OnboardingState = PetOnboardingState.TouchForMouth;
    }

    private void GrowMouth()
    {
        FingerPanel.Instance?.Hide();
        animator.Fire("AppearMouth");
    }

    private void OnPopupClose(string name)
    {
        if (!ModalPanel.IsAnyActive()) ShowFinger();
    }
}
