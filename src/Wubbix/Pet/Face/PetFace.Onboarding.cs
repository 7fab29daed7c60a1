/*
 * Leads the player through onboarding by the state kept in UserData. ShowFinger gives the hint for
 * the current state, and OnFingerDown answers a touch on the slime. The first touch grows the eyes
 * and moves on to TouchForMouth; the next, or a finger still down when the eyes are finished,
 * grows the mouth. The clips report their ends through EyesAppearEnded and MouthAppearEnded, and
 * the latter opens the first play.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet's first minute: the player wakes its eyes, then its mouth, then plays with it.</summary>
public sealed partial class PetFace
{
    private const float HintDelay = 1.5f, NextHintDelay = 5;

    /// <summary>Where the hand shows how to play, so that the face can be seen enjoying it. In pixels from the middle of the screen, y up.</summary>
    public static readonly Vector2 Belly = new(0, -240);

    /// <summary>
    /// Width and height swing against each other: at .9 the bulge is 1.05 wide and .97 high. The
    /// last keys equal the first, so the loop has no jump.
    /// </summary>
    private static readonly Clip Sway = new Clip()
        .ScaleX(0, 1).ScaleX(.9f, 1.05f).ScaleX(1.8f, 1).ScaleY(0, 1.04f).ScaleY(.9f, .97f).ScaleY(1.8f, 1.04f).Loop();

    private static readonly Clip Burst = new Clip().Scale(.12f, 1.12f).Opacity(.12f, 1).Opacity(.3f, 0);

    /// <summary>Where the eyes sleep under the skin.</summary>
    private Node[] bulges = [];

    /// <summary>
    /// Relies on the order of the enum: the states before the first play must have lower values.
    /// </summary>
    private static bool IsBeginning => UserData.OnboardingState < PetOnboardingState.FirstPlay;

    public void ShowFinger()
    {
        switch (UserData.OnboardingState)
        {
            case PetOnboardingState.TouchForEyes:
                ShowBulges();
                FingerPanel.Instance?.PlaySample(HintDelay, "PlayForEyes");
                break;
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
            // The state is already TouchForMouth while the eyes still grow, so touches during that
            // clip are ignored here and EyesAppearEnded looks for them instead.
            case PetOnboardingState.TouchForMouth when expressions.State != "PetFaceAppearEyes": GrowMouth(); break;
            case PetOnboardingState.FirstPlay:
                FingerPanel.Instance?.Hide();
                // ShowFinger reads the state again when the delay is over, so nothing appears if
                // onboarding has moved past these steps by then.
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

    private void ShowBulges()
    {
        // ShowFinger can run again in the same state, for instance after a popup closes, and must
        // not add a second pair.
        if (bulges.Length > 0) return;
        bulges = [BuildBulge(leftEye), BuildBulge(rightEye)];
        foreach (var bulge in bulges) bulge.Play(Sway);
    }

    private static Node BuildBulge(PetEye eye)
    {
        var bulge = new Node("Bulge", Rect.Centre(240, 240)) { new Image("intro/eye-asleep") { Style = PictureStyle.Plain } };
        eye.Node.Add(bulge);
        return bulge;
    }

    private void GrowEyes()
    {
        foreach (var bulge in bulges)
        {
            bulge.Play(Burst);
            GameUtils.DelayedActionInvoke(this, bulge.Destroy, Burst.Length);
        }
        // The list is emptied at once, though the nodes live on until their burst has played.
        bulges = [];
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
        // The hint waits until the last open panel is gone.
        if (!ModalPanel.IsAnyActive()) ShowFinger();
    }
}
