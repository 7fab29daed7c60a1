using System.Numerics;

namespace Wubbix.Slime;

/// <summary>Which fingers touch the slime, and where.</summary>
public partial class Slimer
{
    private const int SimulatedFingerIndex = 99;
    private const float DragLength = .001f;
    private const float ActiveLength = .05f;

    private Vector3? pressSlimePoint;
    private Finger? simulatedFinger;
    private Vector3 latestFingerPos;

    // By a real finger or a simulated one, in this frame.
    private bool isTouched;

    /// <summary>Some touching finger moves in this frame.</summary>
    public bool InDrag { get; private set; }

    /// <summary>A real finger touches the slime in this frame.</summary>
    public bool IsFingerTouching { get; private set; }

    /// <summary>A real finger moves on the slime in this frame.</summary>
    public bool IsFingerActive { get; private set; }

    /// <summary>Tells where each finger touches the slime, in the world, and its place among all fingers.</summary>
    public event Action<Vector3, int>? FingerFelt;

    /// <summary>Answers whether a finger carries something over the slime instead of touching it.</summary>
    public Func<Finger, bool>? IsHeldElsewhere { get; set; }

    /// <summary>Slime-local; drifts back to the slime between touches.</summary>
    public Vector3 LatestFingerPos => latestFingerPos;

    /// <summary>Whether a finger may deform the slime.</summary>
    public static bool IsTouchingSlime(Finger finger)
    {
        if (finger.StartedOverInterface || Instance?.IsHeldElsewhere?.Invoke(finger) is true) return false;
        return Instance is not { Blocker: { } bowl } slimer || bowl.Contains(slimer.MainCamera!.ToPlane(finger.StartPosition));
    }

    public void SetLatestFinger(Finger finger) => latestFingerPos = ToSlime(finger.Position);

    /// <summary>Presses the slime at a point of the world, like a finger, until told none.</summary>
    public void SimulatePressPoint(Vector3? point) => pressSlimePoint = point;

    /// <summary>No finger that is down now touches the slime until it is lifted and put down again.</summary>
    public void DisableFingers()
    {
        foreach (var finger in Stage.Fingers.Active)
            finger.StartedOverInterface = true;
        IsFingerActive = IsFingerTouching = false;
    }

    private void ForgetFingers() => InDrag = IsFingerActive = IsFingerTouching = isTouched = false;

    private void FeelFingers()
    {
        ForgetFingers();
        latestFingerPos = Vector3.Lerp(moveSoundPlace, Node.Position, .1f);

        var fingers = Stage.Fingers.Active;
        PrepareSimulatedFinger();
        if (simulatedFinger != null) fingers.Add(simulatedFinger);
        for (int i = 0; i < fingers.Count; i++)
            if (IsTouchingSlime(fingers[i])) FeelFinger(fingers[i], i);
        // Once lifted it retires like a real one.
        if (simulatedFinger is { IsPresent: true }) fingers.RemoveAt(fingers.Count - 1);

        latestFingerPos.Z = moveSoundPlace.Z;
        moveSoundPlace = Vector3.Lerp(moveSoundPlace, latestFingerPos, .3f);
    }

    private void FeelFinger(Finger finger, int order)
    {
        var from = ToSlime(finger.LastPosition);
        var to = ToSlime(finger.Position);
        float length = Vector3.Distance(from, to);
        latestFingerPos = to;
        isTouched = true;
        FingerFelt?.Invoke(to, order);
        AnswerTouch(finger, length);

        if (finger.Index != SimulatedFingerIndex)
        {
            IsFingerTouching = true;
            IsFingerActive |= length > ActiveLength;
        }
        InDrag |= length > DragLength;
        sides.Touch(SideOf(to));
        DragBody(BehindMirror(from), BehindMirror(to), finger.IsUp);
        PressDent(finger, BehindMirror(to), SideOf(to));
    }

    private Vector3 ToSlime(Vector2 screen)
    {
        var camera = MainCamera!;
        return Node.FromWorld(camera.ToWorld(screen, Vector3.Distance(Node.Position, camera.Node.Position)));
    }

    private void PrepareSimulatedFinger()
    {
        if (FingerPanel.Instance is { IsPlaying: true } hand)
            PressWithSimulatedFinger(hand.PointOnScreen);
        else if (pressSlimePoint is { } point)
            PressWithSimulatedFinger(MainCamera!.ToScreen(point));
        else if (simulatedFinger is { IsPresent: true })
        {
            simulatedFinger.IsPresent = false;
            simulatedFinger.WasPresent = true;
        }
        else
            simulatedFinger = null;
    }

    private void PressWithSimulatedFinger(Vector2 at)
    {
        if (simulatedFinger is { IsPresent: true })
        {
            simulatedFinger.WasPresent = true;
            simulatedFinger.Age += Clock.RealDelta;
        }
        else
            simulatedFinger = new Finger(SimulatedFingerIndex, at);
        simulatedFinger.LastPosition = simulatedFinger.Position;
        simulatedFinger.Position = at;
    }
}
