/*
 * Moves one token along a cubic Bezier curve, scaling it on the way, and tells its listener when
 * the flight is over. The caller sets the control points, then calls Fly, which starts a routine
 * that advances once a frame. The token can be used again: the finished callback is dropped after
 * each flight, and Release brings back the size and hides the node.
 */
using System.Numerics;

namespace Wubbix.Progress;

/// <summary>One token of earned progress. Places are those of the world.</summary>
public sealed class VisualXPFlyController : Component
{
    private Routine? flight;
    private Vector3 initialScale;

    public Vector3 StartPoint { get; private set; }
    public Vector3 ControlPoint1 { get; set; } = Vector3.UnitY;
    public Vector3 ControlPoint2 { get; set; } = new(1, 1, 0);
    public Vector3 FinishPoint { get; private set; } = new(2, 0, 0);

    /// <summary>Added to the token's own size on the way.</summary>
    public Curve ScaleCurve { get; init; } = Curve.Linear((0, 1), (1, 1));

    /// <summary>In seconds.</summary>
    public float Duration { get; init; } = 2;

    public EaseFunc Easing { get; init; } = EaseFunc.Linear;
    public string StartSound { get; init; } = "";
    public string EndSound { get; init; } = "";

    /// <summary>Raised when the token has landed, or has been taken out of the air; then forgotten.</summary>
    public event Action<VisualXPFlyController>? OnFinished;

    public void Fly(Vector3 from, Vector3 to, Action<VisualXPFlyController> finished)
    {
        // An earlier flight ends before the new listener is added, so that its end can't be
        // reported to the new one.
        flight?.Stop();
        OnFinished += finished;
        (StartPoint, FinishPoint) = (from, to);
        flight = Run(Fly());
    }

    public Vector3 GetBezierPoint(float t) => Bezier.Point(StartPoint, ControlPoint1, ControlPoint2, FinishPoint, t);

    public void Release()
    {
        // The scale curve needn't end at zero, so the size is put back before the token is used
        // again.
        Node.LocalScale = initialScale;
        Node.Active = false;
    }

    protected override void OnCreate() => initialScale = Node.LocalScale;

    private IEnumerator<Wait> Fly()
    {
        try
        {
            Play(StartSound);
            for (float elapsed = 0; elapsed <= Duration; elapsed += Clock.Delta)
            {
                float share = Easings.Interpolate(elapsed / Duration, Easing);
                Node.Position = GetBezierPoint(share);
                // Added, not multiplied: with a size of 1, a curve value of -.3 gives .7.
                Node.LocalScale = initialScale + new Vector3(ScaleCurve.At(share));
                yield return Wait.Frame;
            }
            // The last frame of the loop usually falls short of Duration, so the token is set
            // exactly on its goal.
            Node.Position = FinishPoint;
            Play(EndSound);
        }
        finally
        {
            var listeners = OnFinished;
            // Cleared before the call, so that a listener which starts the next flight at once
            // keeps its new registration.
            OnFinished = null;
            listeners?.Invoke(this);
        }
    }

    private static void Play(string sound)
    {
        if (sound.Length > 0) AudioManager.Instance.Play(sound);
    }
}
