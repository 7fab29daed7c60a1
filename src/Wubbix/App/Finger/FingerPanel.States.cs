/*
 * Runs the finger as a state machine. Begin stores the wanted state and enters DELAY; Update
 * counts the time, moves on to that state and later leaves it when its time is up, its target is
 * gone or the player touches. SetState does the work of entering: it places the hand and fires the
 * gesture's trigger through ShowAt, or hides both hand and tip.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.App;

/// <summary>What the finger does in each state, and what ends it.</summary>
public sealed partial class FingerPanel
{
    /// <summary>
    /// Both outlast their clips: the hand has faded out at 1.5 s in the first case and faded in at
    /// .2 s in the second.
    /// </summary>
    private const float CLICK_AND_GO_DURATION = 1.7f, PATH_IN_DURATION = 0.25f;

    /// <summary>How far the hand reaches from what it points at, while it sways.</summary>
    private const float HandLength = 230, RightOfUp = 132, RightOfDown = 80, LeftOfDown = 88;

    /// <summary>
    /// The second one matters during DELAY, where it tells what the hand is waiting to do.
    /// </summary>
    private State state, nextState;
    /// <summary>
    /// Seconds since the last SetState, which sets it back to zero even when the state stays the
    /// same.
    /// </summary>
    private float timer;

    public void Update()
    {
        timer += Clock.Delta;
        // Cleared before the states are handled, so KeepTip covers a Hide that comes before the
        // next Update, not one made below.
        keepTip = false;
        switch (state)
        {
            case State.OFF:
                nextState = State.OFF;
                break;
            case State.DELAY:
                if (timer > delayDuration) SetState(nextState);
                break;
            case State.POINT_BUTTON:
                // The target may move, so the hand is placed anew each frame. A touch ends this
                // state only if the request asked for that.
                if (!pointTo!.ActiveInScene || (hideAfterAnyTouch && Stage.Fingers.Count > 0)) Hide();
                else hand.Target.Position = ConvertPos(pointTo);
                break;
            case State.CLICK_AND_GO:
                if (timer >= CLICK_AND_GO_DURATION) Hide();
                break;
            case State.PATH_IN:
                if (timer >= PATH_IN_DURATION) SetState(State.PATH);
                break;
            case State.PATH:
                WalkPath();
                break;
            case State.PATH_STOP:
                // Entering PATH again restarts the timer for the next leg.
                SetState(State.PATH);
                break;
            case State.PATH_OUT:
                if (timer >= pauseDuration) RepeatPath();
                break;
            // Strokes, stirring and swipes have no time limit: they loop until the slime is
            // touched.
            default:
                if (Slimer.Instance is { IsFingerTouching: true }) Hide();
                break;
        }
    }

    private void SetState(State newState)
    {
        // POINT_BUTTON follows itself only when BannerUpdated enters it again, as requests come
        // through DELAY. The hand is then moved without restarting its gesture.
        var before = state;
        state = newState;
        timer = 0;
        Node.Active = true;
        switch (newState)
        {
            // Waiting hides the hand as well, so a new request removes the old gesture at once,
            // but only OFF counts as going away for OnHide.
            case State.OFF or State.DELAY:
                hand.Target.Active = false;
                if (!keepTip) helpTip.Animator.Fire(HIDE_TIP);
                if (newState == State.OFF) OnHide?.Invoke();
                break;
            case State.DRAG_PLAY:
                ShowOnCanvas(default, playTrigger);
                break;
            case State.DRAG_STIR:
                ShowOnCanvas(stirPos, "PlayTickle");
                break;
            case State.POINT_BUTTON:
                var target = ConvertPos(pointTo!);
                var fitting = FitToScreen(pointType, target);
                ShowAt(target, before == State.POINT_BUTTON ? null : fitting.ToString());
                // Must follow ShowAt, which sets the scale back to one.
                if (mirrored || (fitting == PointType.PointDown && IsNearLeftEdge(target))) hand.Target.LocalScale = new(-1, 1, 1);
                break;
            case State.CLICK_AND_GO:
                ShowAt(ConvertPos(pointTo!), "ClickAndGo");
                break;
            case State.PATH_IN:
                pathIndex = 0;
                ShowAt(pathPoints[0], "Idle");
                break;
            case State.PATH_OUT:
                // The hand isn't moved, so it fades where the walk ended.
                hand.Animator.Fire("Out");
                break;
            case State.SWIPE_RIGHT:
                ShowSwipe("SwipeRight");
                break;
            case State.SWIPE_LEFT:
                ShowSwipe("SwipeLeft");
                break;
            case State.SWIPE_UP:
                ShowSwipe("SwipeUp");
                break;
            case State.SWIPE_DOWN:
                ShowSwipe("SwipeDown");
                break;
        }
    }

    /// <summary>Near the screen's edge the hand comes from the side where there is room for it.</summary>
    private PointType FitToScreen(PointType type, Vector3 target)
    {
        var place = Node.FromWorld(target);
        var room = Node.Rect!.Size / 2;
        // With 200 units left above the target, a hand from above doesn't fit and PointDown
        // becomes PointUp. This comes first because the check of the right side depends on the
        // final direction.
        if (type == PointType.PointDown && room.Y - place.Y < HandLength) type = PointType.PointUp;
        // With 100 units left on the right, PointUp turns to its left variant while PointDown
        // stays. Click and ClickShort come back unchanged in either case.
        if (mirrored || room.X - place.X > (type == PointType.PointUp ? RightOfUp : RightOfDown)) return type;
        return type switch
        {
            PointType.PointUp => PointType.PointUpFromLeft,
            PointType.PointDown => PointType.PointDownFromLeft,
            _ => type,
        };
    }

    /// <summary>There a hand from above lies better the other way round.</summary>
    private bool IsNearLeftEdge(Vector3 target) => Node.FromWorld(target).X + Node.Rect!.Width / 2 < LeftOfDown;

    private void ShowSwipe(string trigger)
    {
        // A node that has been destroyed since the request counts as none, and the swipe is shown
        // in the middle.
        if (swipePos is { IsGone: false } target) ShowAt(ConvertPos(target), trigger);
        else ShowOnCanvas(default, trigger);
    }

    private void ShowOnCanvas(Vector2 place, string trigger) => ShowAt(Node.ToWorld(new(place, 0)), trigger);

    private void ShowAt(Vector3 place, string? trigger)
    {
        hand.Target.Position = place;
        // Undoes the mirroring that an earlier POINT_BUTTON may have left.
        hand.Target.LocalScale = Vector3.One;
        hand.Target.Active = true;
        if (trigger is not null) hand.Animator.Fire(trigger);
    }
}
