/*
 * Plays a camera flash that hides a change of scene, then shows the target in a jar and sends the
 * jar to a button. Show prepares positions and scales and starts the run; Update counts a timer
 * and passes from FlashIn through FlashOut and Still to ZoomFade, then to Off. SetState is the one
 * place where the state changes, and it resets the timer and the visibility with it. After the
 * delay a run takes about .3 + .6 + .2 + .7 = 1.8 seconds.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>A flash, and the target stands there in a jar, which then flies into the button that shows it again.</summary>
internal sealed class QuestTipSnapshot : Component, IUpdated
{
    public enum State
    {
        Off = 0,
        Delay = 1,
        FlashIn = 2,
        FlashOut = 3,
        Still = 4,
        ZoomFade = 5,
    }

    private const float FLASH_IN_DURATION = .3f, FLASH_OUT_DURATION = .6f, STILL_DURATION = .2f, ZOOM_DURATION = .7f;
    private const float JarScale = 2.3f;

    private readonly Group all = new(), back = new(), front = new();
    private readonly Node snapshot = new("TipSnapshotSlime", Rect.OnBoard(300, 600, 0, 0));
    private readonly Node button;
    private readonly Action covered;
    private Vector3 fromPos, toPos;
    private float toScale, timer;
    private State state;

    /// <param name="button">Where the jar flies to.</param>
    /// <param name="covered">Called when nothing but white is seen: what lies behind can change.</param>
    public QuestTipSnapshot(Node button, Action covered)
    {
        (this.button, this.covered) = (button, covered);
        snapshot.Add(Jar);
        snapshot.Scale = JarScale;
        _ = new Node("QuestTipSnapshot", Rect.Fill())
        {
            this, all, new TouchArea(),
            new Node("WhiteBack", Rect.Fill()) { back, new Colour(SKColors.White) }, snapshot,
            new Node("WhiteFront", Rect.Fill()) { front, new Colour(SKColors.White) },
        }.Hidden();
    }

    public CanisterHolder Jar { get; } = new();

    public void Show(float delay)
    {
        Node.Active = true;
        // Remembered at the first run, before the jar has ever flown, as later runs find it where
        // the last flight left it.
        if (fromPos == default) fromPos = snapshot.LocalPosition;
        (all.Opacity, back.Opacity, front.Opacity) = (0, 1, 1);
        (snapshot.LocalPosition, snapshot.Scale) = (fromPos, JarScale);
        (toPos, toScale) = (Node.FromWorld(button.Position), JarScale * button.WorldScale.X / snapshot.WorldScale.X);
        SetState(State.FlashIn);
        // Comes after SetState, which sets the timer to 0. While the timer is negative the clamp
        // keeps the flash invisible: with a delay of .5 the screen is white at .8 seconds.
        timer = -delay;
    }

    public void Hide() => SetState(State.Off);

    public void Update()
    {
        timer += Clock.Delta;
        switch (state)
        {
            case State.FlashIn:
                all.Opacity = Math.Clamp(timer / FLASH_IN_DURATION, 0, 1);
                if (timer < FLASH_IN_DURATION) break;
                SetState(State.FlashOut);
                // Called after the change of state, so that a Hide from inside the callback stands
                // and isn't overwritten by FlashOut.
                covered();
                break;
            case State.FlashOut:
                front.Opacity = 1 - Math.Clamp(timer / FLASH_OUT_DURATION, 0, 1);
                if (timer >= FLASH_OUT_DURATION) SetState(State.Still);
                break;
            case State.Still:
                if (timer >= STILL_DURATION) SetState(State.ZoomFade);
                break;
            case State.ZoomFade:
                Fly(Math.Clamp(timer / ZOOM_DURATION, 0, 1));
                if (timer >= ZOOM_DURATION) SetState(State.Off);
                break;
        }
    }

    private void Fly(float share)
    {
        // White goes late while the jar leaves early: halfway through the time the white is still
        // at .875, the jar has covered about .71 of its way and half of its change in scale.
        back.Opacity = 1 - Easings.Interpolate(share, EaseFunc.CubicEaseIn);
        snapshot.LocalPosition = Vector3.Lerp(fromPos, toPos, Easings.Interpolate(share, EaseFunc.SineEaseOut));
        snapshot.Scale = float.Lerp(JarScale, toScale, Easings.Interpolate(share, EaseFunc.SineEaseInOut));
    }

    private void SetState(State next)
    {
        (state, timer) = (next, 0);
        Node.Active = next != State.Off;
        // The jar stays away until the white is complete, or it would be seen through the half
        // transparent flash.
        snapshot.Active = next != State.FlashIn;
    }
}
