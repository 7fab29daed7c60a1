/*
 * Runs one coin through a small state machine that Update advances by time. Fly sets the start,
 * target and delay, then the states follow in order: WAIT_APPEAR, APPEAR, WAIT_FLY, FLY and back
 * to OFF. Enter restarts the timer at each change, so durations are counted from the start of
 * their own state. After its delay a coin takes about 1.1 seconds, then raises Landed; Hide ends
 * it early without that event.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>One of the coins that fly to the credit counter: it pops up, waits a little, and leaves.</summary>
public sealed class FlyingCoin : Component, IUpdated
{
    private const float Size = 46, LargestTurn = 14;
    /// <summary>
    /// The fade takes the last 3% of the flight, .018 seconds.
    /// </summary>
    private const float AppearDuration = .2f, WaitFlyDuration = .3f, FlyDuration = .6f, FadeDuration = .03f * FlyDuration;

    private readonly Image image = new("marks/credit");
    private State state;
    private float timer, waitAppearDuration;
    private Vector3 start;
    private Node? target;

    private FlyingCoin() { }

    private enum State { OFF, WAIT_APPEAR, APPEAR, WAIT_FLY, FLY }

    public event Action<FlyingCoin>? Landed;

    public static FlyingCoin Build()
    {
        var coin = new FlyingCoin();
        _ = new Node("FlyingCoin", Rect.Centre(Size, Size)) { coin, coin.image }.Hidden();
        return coin;
    }

    /// <param name="from">In the space of the coin's parent.</param>
    /// <param name="delay">Seconds before it appears.</param>
    public void Fly(Vector3 from, Node to, float delay)
    {
        (start, target, waitAppearDuration) = (from, to, delay);
        Node.LocalPosition = from;
        // Maps 0..1 to -1..1, for a random tilt of up to 14 either way.
        Node.Angle = LargestTurn * (2 * Stage.Random.NextSingle() - 1);
        // The node is active during the delay, as Update has to run, so the coin is made invisible
        // instead.
        Show(0, 0);
        Enter(State.WAIT_APPEAR);
    }

    /// <returns>Whether it was still on its way.</returns>
    public bool Hide()
    {
        // Read before Enter overwrites the state.
        bool wasActive = state != State.OFF;
        Enter(State.OFF);
        return wasActive;
    }

    public void Update()
    {
        timer += Clock.Delta;
        switch (state)
        {
            case State.WAIT_APPEAR:
                if (timer >= waitAppearDuration) Enter(State.APPEAR);
                break;
            case State.APPEAR:
                Show(Easings.Apply(0, 1, timer, AppearDuration, EaseFunc.CubicEaseOut), Easings.Progress(timer, AppearDuration));
                if (timer >= AppearDuration) Enter(State.WAIT_FLY);
                break;
            case State.WAIT_FLY:
                if (timer >= WaitFlyDuration) Enter(State.FLY);
                break;
            case State.FLY:
                FlyOn();
                break;
        }
    }

    private void FlyOn()
    {
        // The target is converted to the parent's space on every update, so the coin still arrives
        // if the counter moves during the flight.
        Node.LocalPosition = Easings.Apply(start, Node.Parent!.FromWorld(target!.Position), timer, FlyDuration, EaseFunc.CubicEaseIn);
        // The fade's own time reaches zero .582 seconds into the flight; from there opacity falls
        // from 1 to .1.
        Show(1, Easings.Apply(1, .1f, timer - (FlyDuration - FadeDuration), FadeDuration, EaseFunc.CubicEaseIn));
        if (timer < FlyDuration) return;
        // Comes before Landed, so a handler may call Fly again at once without its new state being
        // overwritten.
        Enter(State.OFF);
        Landed?.Invoke(this);
    }

    private void Show(float scale, float opacity)
    {
        Node.Scale = scale;
        image.Tint = SKColors.White.WithAlpha((byte)(byte.MaxValue * opacity));
    }

    private void Enter(State next)
    {
        (state, timer) = (next, 0);
        Node.Active = next != State.OFF;
    }
}
