using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A candle: waits on the pet's head, flies to the cake and stands there, unless another one stands in its way.</summary>
public sealed class ZazereNeedle : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        WAIT = 1,
        FLY = 2,

        /// <summary>In the cake, but not counted yet: it may still be hit.</summary>
        ON_TARGET = 3,

        ON_TARGET_FINAL = 4,

        /// <summary>Was there when the round began.</summary>
        ON_TARGET_AUTO = 5,

        FAIL = 6,
        FADE = 7,
    }

    public const float FLY_DURATION = .3f, FAIL_FLY_DURATION = .6f;

    /// <summary>Seconds in the cake until the candle counts.</summary>
    private const float Settling = .1f;

    /// <summary>Of the picture; the wax is a little narrower, and the flame hurts nobody.</summary>
    private const float Width = 28, Length = 174, WaxWidth = 19, WaxLength = 112;

    /// <summary>A candle has turned over by this share of its flight, so that it comes in upright.</summary>
    private const float TurnShare = .7f;

    private const string IDLE = "Idle", APPEAR = "Appear", PLACED = "Placed", EXPLODE = "Explode", FADE = "Fade";

    private static readonly Choreography Moves = new Choreography()
        .Start(IDLE)
        .On(IDLE)
        .On(APPEAR, new Clip().Of("Picture").Y(0, -90).ScaleY(0, 0).ScaleX(0, .7f).ScaleY(.07f, 0).Y(.07f, -90).Y(.2f, 0, EaseFunc.QuadraticEaseOut).ScaleY(.2f, 1.1f).ScaleX(.2f, .95f).ScaleY(.28f, 1).ScaleX(.28f, 1))
        .On(PLACED, new Clip().Of("Picture").ScaleY(.05f, .8f).ScaleX(.05f, 1.2f).ScaleY(.16f, 1.08f).ScaleX(.16f, .95f).ScaleY(.26f, 1).ScaleX(.26f, 1))
        .On(EXPLODE, new Clip().Of("Picture").Opacity(.35f, 1).Opacity(FAIL_FLY_DURATION, 0).Call(nameof(Remove), FAIL_FLY_DURATION))
        .On(FADE, new Clip().Of("Picture").Opacity(.2f, 0).Scale(.2f, .7f).Call(nameof(Remove), .2f));

    private readonly Animator animator = new(Moves);
    private readonly BoxShape wax = new(WaxWidth, WaxLength) { Offset = new(0, -14) };
    private readonly Image picture = new() { Style = PictureStyle.WithEdge(4.5f, Length) };
    private Vector3 posFrom, posTo;
    private float angleFrom, angleTo, spin, scaleFrom, scaleTo, timer;

    public State Now { get; private set; }

    /// <summary>Its place in the level set's list of needles.</summary>
    public int Type { get; private set; }

    /// <summary>Whether others can bump into it.</summary>
    public bool IsOnTarget => Now is State.ON_TARGET or State.ON_TARGET_FINAL or State.ON_TARGET_AUTO;

    /// <summary>Whether it can still bump into others.</summary>
    public bool CanFail => Now is State.FLY or State.ON_TARGET;

    public static ZazereNeedle Build()
    {
        var needle = new ZazereNeedle();
        _ = new Node("Needle", Rect.Centre(Width, Length)) { needle, needle.animator, needle.wax, new Node("Picture", Rect.Fill()) { new Group(), needle.picture } };
        return needle;
    }

    public void Reset(int type, string art)
    {
        (Type, picture.Name) = (type, art);
        SetState(State.WAIT);
    }

    /// <summary>Grows out of the pet's head.</summary>
    public void AppearOnSource(Node source)
    {
        PutInto(source, default, 0);
        animator.Fire(APPEAR);
    }

    /// <summary>Stands in the cake from the start.</summary>
    /// <param name="turn">Round the cake, in degrees.</param>
    public void AppearOnCake(Node candles, Vector2 foot, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        PutInto(candles, new(foot.X * cos - foot.Y * sin, foot.X * sin + foot.Y * cos), turn + 180);
        SetState(State.ON_TARGET_AUTO);
    }

    public void Fly(Node target)
    {
        (posFrom, posTo) = (Node.Position, target.Position);
        (angleFrom, angleTo) = (Node.Angle, Node.Angle + 180);
        (scaleFrom, scaleTo) = (Node.Scale, Node.Scale * target.WorldScale.X / Node.WorldScale.X);
        animator.Fire(IDLE);
        AudioManager.Instance.Play("Swish");
        SetState(State.FLY);
    }

    /// <summary>Bounces off another one.</summary>
    public void Fail(ZazereNeedle other)
    {
        float side = other.Node.Position.X > Node.Position.X ? -1 : 1;
        posFrom = Node.Position;
        posTo = posFrom + new Vector3(side * (1.2f + Stage.Random.NextSingle()), -3.5f - 1.5f * Stage.Random.NextSingle(), 0);
        spin = -side * 900;
        animator.Fire(EXPLODE);
        AudioManager.Instance.Play("ZazereSplat");
        VFXManager.Instance?.Show("HitVFX", Vector3.Lerp(Node.Position, other.Node.Position, .5f));
        SetState(State.FAIL);
    }

    public void Fade()
    {
        animator.Fire(FADE);
        SetState(State.FADE);
    }

    /// <summary>Back to the others that wait to be used.</summary>
    public void Remove() => SetState(State.OFF);

    public bool Touches(ZazereNeedle other) => wax.Touches(other.wax);

    public void Update()
    {
        timer += Clock.Delta;
        switch (Now)
        {
            case State.FLY:
                Approach();
                break;
            case State.ON_TARGET when timer > Settling:
                SetState(State.ON_TARGET_FINAL);
                ZazereGame.Instance!.ReachedTarget(this, final: true);
                break;
            case State.FAIL:
                Node.Position = new(
                    Easings.Apply(posFrom.X, posTo.X, timer, FAIL_FLY_DURATION, EaseFunc.Linear),
                    Easings.Apply(posFrom.Y, posTo.Y, timer, FAIL_FLY_DURATION, EaseFunc.CubicEaseIn), posFrom.Z);
                Node.Angle += spin * Clock.Delta;
                break;
        }
    }

    private void Approach()
    {
        Node.Position = new(
            Easings.Apply(posFrom.X, posTo.X, timer, FLY_DURATION, EaseFunc.Linear),
            Easings.Apply(posFrom.Y, posTo.Y, timer, FLY_DURATION, EaseFunc.SineEaseIn), posFrom.Z);
        Node.Angle = Easings.Apply(angleFrom, angleTo, timer, FLY_DURATION * TurnShare, EaseFunc.Linear);
        Node.Scale = Easings.Apply(scaleFrom, scaleTo, timer, FLY_DURATION, EaseFunc.Linear);
        if (timer < FLY_DURATION) return;
        SetState(State.ON_TARGET);
        animator.Fire(PLACED);
        ZazereGame.Instance!.ReachedTarget(this, final: false);
    }

    private void PutInto(Node parent, Vector2 place, float angle)
    {
        Node.MoveTo(parent, keepWorldPlace: false);
        (Node.LocalPosition, Node.Angle, Node.Scale) = (new(place, 0), angle, 1);
    }

    private void SetState(State state)
    {
        (Now, timer) = (state, 0);
        Node.Active = state != State.OFF;
    }
}
