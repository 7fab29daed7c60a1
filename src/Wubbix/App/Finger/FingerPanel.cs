using System.Numerics;

namespace Wubbix.App;

/// <summary>
/// The hand that shows what can be done: it points, taps, swipes, strokes the slime or walks along a path, some time after
/// it was asked. Whatever the player does, or any popup, sends it away.
/// </summary>
public sealed partial class FingerPanel : Component, IUpdated
{
    private const string FINGER_POS = "FingerPos", HIDE_TIP = "Hide";

    private readonly FingerHand hand = new();
    private readonly HelpTip helpTip = new();

    private Canvas canvas = null!;
    private Camera? convertCamera;
    private float delayDuration = 1, pauseDuration = 1;
    private Node? pointTo, swipePos;
    private PointType pointType;
    private bool mirrored, hideAfterAnyTouch, keepTip;
    private Vector2 stirPos;
    private string playTrigger = "";
    private Routine? tipDelay;

    /// <summary>None before the common canvas is there.</summary>
    public static FingerPanel? Instance => Stage.Current.Scenes.Get<FingerPanel>();

    /// <summary>Called whenever the finger goes away.</summary>
    public Action? OnHide { get; set; }

    public static Node Build()
    {
        var panel = new FingerPanel();
        return new("FingerPanel", Rect.Fill()) { panel, panel.helpTip.Node, panel.hand.Target };
    }

    /// <summary>Sets the finger up, once.</summary>
    public void Init()
    {
        if (canvas is not null) return;
        canvas = Node.GetInParents<Canvas>() ?? throw new InvalidOperationException("The finger needs a canvas.");
        ModalPanel.OnEnableAction += HideFromPopup;
        Hide();
    }

    // ---- requests

    /// <param name="delay">Seconds until the hand appears.</param>
    /// <param name="allowInPopup">Point even at what an open popup covers.</param>
    public void Point(Node to, float delay, PointType pointType, bool allowInPopup = false, bool hideAfterAnyTouch = false, bool mirrored = false)
    {
        if (!CanPointAt(to, allowInPopup)) return;
        (this.mirrored, this.hideAfterAnyTouch) = (mirrored, hideAfterAnyTouch);
        if (pointTo == to && IsIn(State.POINT_BUTTON)) return;
        (pointTo, this.pointType) = (to, pointType);
        Begin(State.POINT_BUTTON, delay);
    }

    /// <summary>Taps an object once and moves on.</summary>
    public void ClickAndGo(Node to, float delay, bool allowInPopup)
    {
        if (!CanPointAt(to, allowInPopup) || (pointTo == to && state == State.CLICK_AND_GO)) return;
        pointTo = to;
        Begin(State.CLICK_AND_GO, delay);
    }

    /// <summary>Strokes the slime.</summary>
    /// <param name="trigger">The hand's movement; none for the usual one.</param>
    public void PlaySample(float delay, string? trigger = null)
    {
        if (ModalPanel.IsAnyActive()) return;
        playTrigger = string.IsNullOrEmpty(trigger) ? "SwipeSlime" : trigger;
        Begin(State.DRAG_PLAY, delay);
    }

    /// <param name="pos">Where on the canvas, counted from its middle.</param>
    public void StirSample(float delay, Vector2 pos = default)
    {
        if (ModalPanel.IsAnyActive()) return;
        stirPos = pos;
        Begin(State.DRAG_STIR, delay);
    }

    /// <param name="pos">What the swipe is shown at; none for the middle of the screen.</param>
    public void SwipeSample(Direction direction, float delay, Node? pos = null)
    {
        if (ModalPanel.IsAnyActive()) return;
        State? swipe = direction switch
        {
            Direction.Right => State.SWIPE_RIGHT,
            Direction.Left => State.SWIPE_LEFT,
            Direction.Up => State.SWIPE_UP,
            Direction.Down => State.SWIPE_DOWN,
            _ => null,
        };
        if (swipe is not { } wanted)
        {
            Log.Error("Problem with swipe direction in FingerPanel");
            return;
        }
        swipePos = pos;
        Begin(wanted, delay);
    }

    /// <summary>Shows a help tip some seconds from now, unless another is asked for before.</summary>
    public void ShowTip(string tipName, float delay)
    {
        tipDelay?.Stop();
        tipDelay = Run(GameUtils.DelayedActionInvokeCR(() => helpTip.Animator.Fire(tipName), delay));
    }

    /// <summary>The tip stays when the finger is hidden in this frame.</summary>
    public void KeepTip() => keepTip = true;

    public void Hide()
    {
        mirrored = hideAfterAnyTouch = false;
        SetState(State.OFF);
    }

    /// <summary>The player has got there: no hand points at it any more, nor does one that is on its way.</summary>
    public void StopPointingAt(Node target)
    {
        if (pointTo == target && IsIn(State.POINT_BUTTON)) Hide();
    }

    // ---- questions

    public bool IsBusy => state != State.OFF;

    /// <summary>The hand presses on the slime.</summary>
    public bool IsPlaying => state == State.DRAG_PLAY && hand.Pointer.ActiveInScene;

    /// <summary>World places of the finger's tip.</summary>
    public Vector3 PointPos => hand.Pointer.Position;
    public Vector2 PointOnScreen => canvas.ToScreen(PointPos);
    public Vector3 PointPosPath => hand.PathPointer.Position;

    public bool IsActive(bool delayCountsActive) => state switch
    {
        State.OFF => false,
        State.DELAY or State.PATH_OUT => delayCountsActive,
        _ => true,
    };

    public bool InPath() => state is State.PATH or State.PATH_STOP or State.PATH_OUT || IsIn(State.PATH_IN);

    // ---- others

    /// <summary>Nothing to set: every gesture brings what it needs.</summary>
    public void Set() { }

    /// <summary>The camera that shows the targets, when it isn't that of their canvas.</summary>
    public void SetConvertCam(Camera? cam) => convertCamera = cam;

    /// <summary>The layout has moved: the hand moves along.</summary>
    public void BannerUpdated()
    {
        if (UserData.OnBoardingDone && state == State.POINT_BUTTON) SetState(State.POINT_BUTTON);
    }

    protected override void OnCreate() => Init();
    protected override void OnDestroy() => ModalPanel.OnEnableAction -= HideFromPopup;

    private void HideFromPopup(string panel) => Hide();

    /// <summary>In a state, or on the way into it.</summary>
    private bool IsIn(State wanted) => state == wanted || (state == State.DELAY && nextState == wanted);

    private static bool CanPointAt(Node to, bool allowInPopup) =>
        to.ActiveInScene && (allowInPopup || !ModalPanel.IsAnyActive() || to.GetInParents<ModalPanel>() is { Node.ActiveInScene: true });

    private Vector3 ConvertPos(Node target) => canvas.Over(target.Find(FINGER_POS) ?? target, convertCamera);

    private void Begin(State wanted, float delay)
    {
        nextState = wanted;
        delayDuration = delay;
        Image.PrepareBelow(hand.Target);
        SetState(State.DELAY);
    }
}
