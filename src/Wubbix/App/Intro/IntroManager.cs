/*
 * Leads the player through the intro as a small state machine whose state is
 * UserData.OnboardingState. StartIntro fires the first clip; a tap in OnPress fires the next one
 * and moves the state on. The clips call back by name: ShowFinger when there is something to tap,
 * OnSplatComplete when the slime covers the glass. From there Fade leads to FinishIntro, which
 * hands over to the pet and removes the intro.
 */
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.App;

/// <summary>How the player and the pet meet: a knock, a parcel, a splash. Each tap leads one step on.</summary>
public sealed partial class IntroManager : Component, IPressed
{
    private const float FadeSeconds = .3f, FingerDelay = 3;

    /// <summary>Seconds that whoever still asks the camera for places may go on doing so.</summary>
    private const float CameraOutlives = 3;

    private readonly Camera cam;
    private readonly Animator animator = new(IntroMoves.All);
    private readonly Group slime = new();
    private readonly Node blockCanvas = new("BlockCanvas", Rect.Fill()) { new TouchArea() };
    private readonly Node hall = IntroStage.BuildHall();

    private IntroManager(Camera cam) => this.cam = cam;

    /// <summary>None outside the intro.</summary>
    public static IntroManager? Instance => Stage.Current.Scenes.Get<IntroManager>();

    public void StartIntro()
    {
        UserData.OnboardingState = PetOnboardingState.IntroStart;
        animator.Fire(IntroMoves.START);
    }

    /// <summary>Points at what to tap next.</summary>
    public void ShowFinger()
    {
        if (FingerPanel.Instance is not { } finger) return;
        finger.SetConvertCam(cam);
        finger.Hide();
        // The finger is hidden before this, so in a state without a case, such as
        // IntroSlimeAppear, it stays away.
        switch (UserData.OnboardingState)
        {
            case PetOnboardingState.IntroStart or PetOnboardingState.IntroWaitKnock:
                UserData.OnboardingState = PetOnboardingState.IntroWaitKnock;
                PointAt(finger, "DoorKnob");
                break;
            case PetOnboardingState.IntroWaitBox:
                PointAt(finger, "SlimePackage");
                break;
        }
    }

    /// <summary>The whole hall feels taps, unless something covers it.</summary>
    public void OnPress(Touch touch)
    {
        // Returns before anything changes: a tap on the popup neither hides the finger nor leads a
        // step on.
        if (GameRestorePopup.Instance is { IsLive: true }) return;
        FingerPanel.Instance?.Hide();
        switch (UserData.OnboardingState)
        {
            // IntroStart counts too, because a tap may come before the clip has called ShowFinger,
            // which sets IntroWaitKnock.
            case PetOnboardingState.IntroStart or PetOnboardingState.IntroWaitKnock:
                animator.Fire(IntroMoves.OPEN_DOOR);
                // Set at once, not at the end of the clip, so a quick second tap already opens the
                // parcel. After that one no case matches, and further taps do nothing here.
                UserData.OnboardingState = PetOnboardingState.IntroWaitBox;
                break;
            case PetOnboardingState.IntroWaitBox:
                animator.Fire(IntroMoves.OPEN_PACKAGE);
                UserData.OnboardingState = PetOnboardingState.IntroSlimeAppear;
                break;
        }
    }

    /// <summary>The slime has covered everything: it fades, and the real one is there.</summary>
    public void OnSplatComplete()
    {
        hall.Active = blockCanvas.Active = false;
        Fade();
    }

    /// <summary>
    /// Runs when the fade has ended. A player whose onboarding is done keeps that state; others go
    /// on to TouchForEyes, where the pet's face shows the finger.
    /// </summary>
    public void FinishIntro()
    {
        FingerPanel.Instance?.SetConvertCam(null);
        if (!UserData.OnBoardingDone)
        {
            UserData.OnboardingState = PetOnboardingState.TouchForEyes;
            PetFace.Instance?.ShowFinger();
        }
        Node.Destroy();
        // The camera has a node outside the canvas and must be destroyed separately. The delay is
        // given to the pet, since this component's own node has just been destroyed.
        if (Slimer.Instance is { IsLive: true } pet) GameUtils.DelayedActionInvoke(pet, cam.Node.Destroy, CameraOutlives);
        else cam.Node.Destroy();
    }

    protected override void OnStart() => Image.PrepareBelow(Node);

    /// <summary>
    /// Paired with OnDisable: the event is static and would otherwise go on calling an intro that
    /// has gone.
    /// </summary>
    protected override void OnEnable() => ModalPanel.OnDisableAction += OnPopupClose;
    protected override void OnDisable() => ModalPanel.OnDisableAction -= OnPopupClose;

    private void OnPopupClose(string name)
    {
        // Of several open popups only the last to close brings the finger back.
        if (!ModalPanel.IsAnyActive()) ShowFinger();
    }

    /// <summary>
    /// Finds the target by its node name, which must match the one given in IntroStage.
    /// </summary>
    private void PointAt(FingerPanel finger, string target) =>
        finger.Point(Node.Find(target)!, FingerDelay, FingerPanel.PointType.PointUp);

    private void Fade()
    {
        Slimer.Instance?.MakeRandomForce(1);
        // Only the slime's group fades, since the hall is already off. Completion calls
        // FinishIntro, so the nodes live until the opacity is 0.
        Tween.Value(Node, 1, 0, FadeSeconds, value => slime.Opacity = value, EaseFunc.Linear, completed: FinishIntro);
    }
}
