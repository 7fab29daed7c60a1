/*
 * Shows one sheep. Show picks a look and lets it wait unseen, Update pops it up once its delay is
 * over and then lets it drift, and Disappear shrinks it away. Three nested nodes share the work,
 * so that the movements don't disturb each other: the outer one carries the size, Body the popping
 * up and shrinking, and SheepImage the sway.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A sheep that pops up, looks a little different each time, and never stands quite still.</summary>
public sealed class SheepItem : Component, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Not to be seen yet.</summary>
        WAIT = 1,

        IDLE = 2,
    }

    private const string WAIT = "Wait", SHOW = "Show", DISAPPEAR = "Disappear", Body = "Body";
    private const int LookCount = 9;

    // In hundredths of the sheep's width, and in degrees.
    private const float Sway = 10, Lean = 20;

    private static readonly Choreography Moves = new Choreography()
        .Start(WAIT, new Clip().Of(Body).Hide())
        .On(WAIT)
        .On(SHOW, new Clip().Of(Body).Show().ScaleX(0, 1).ScaleY(0, 0).ScaleY(.13f, 1.15f, EaseFunc.SineEaseOut).ScaleY(.2f, 1))
        .On(DISAPPEAR, new Clip().Of(Body).ScaleY(0, 1).ScaleY(.16f, 0, EaseFunc.SineEaseIn).Hide(.16f));

    private readonly Animator animator = new(Moves);
    private readonly Image look = new("minigames/sheep/sheep-1");
    private readonly Node sheepImage;
    private readonly float unit;
    private Vector2 posFrom, posTo;
    private Vector3 rotFrom, rotTo;
    private float timer, moveTimer, moveDuration;
    private bool randomSize;

    private SheepItem(float size)
    {
        unit = size / 100;
        sheepImage = new("SheepImage", Rect.Centre(size, size)) { look };
    }

    public State Now { get; private set; }

    public static Node Build(float size)
    {
        var sheep = new SheepItem(size);
        return new Node("SheepItem", Rect.Centre(size, size))
        {
            sheep, sheep.animator, new Node(Body, Rect.Fill().PivotAt(.5f, 0)) { sheep.sheepImage },
        }.Hidden();
    }

    /// <param name="delay">in seconds</param>
    public void Show(float delay, bool randomSize)
    {
        this.randomSize = randomSize;
        Node.Active = true;
        // The upper bound of Next is exclusive, so 10 gives looks 1 to 9.
        look.Name = $"minigames/sheep/sheep-{Stage.Random.Next(1, LookCount + 1)}";
        animator.Fire(WAIT);
        NewPos();
        SetState(State.WAIT);
        // Has to follow SetState, which sets the timer to 0. A delay of .39 starts it at -.39, and
        // the sheep pops up in the first frame that brings it to 0 or above.
        timer = -delay;
    }

    public void Hide()
    {
        Node.Active = false;
        SetState(State.OFF);
    }

    public void Disappear()
    {
        // Now stays IDLE, so the sheep goes on drifting while it shrinks.
        if (Now == State.IDLE) animator.Fire(DISAPPEAR);
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.WAIT && timer >= 0) PopUp();
        else if (Now == State.IDLE) Drift();
    }

    private void PopUp()
    {
        Node.Scale = randomSize ? Between(.9f, 1.2f) : 1;
        animator.Fire(SHOW);
        // Small ones pop higher.
        AudioManager.Instance.Play("PufferPop", 1, 1 / Node.Scale, 0);
        SetState(State.IDLE);
    }

    private void Drift()
    {
        moveTimer += Clock.Delta;
        sheepImage.Rect!.Position = Easings.Apply(posFrom, posTo, moveTimer, moveDuration, EaseFunc.SineEaseInOut);
        sheepImage.Angle = Easings.ApplyAngle(rotFrom, rotTo, moveTimer, moveDuration, EaseFunc.SineEaseInOut).Z;
        // NewPos starts from the present position and angle, so one move passes into the next
        // without a jump.
        if (moveTimer >= moveDuration) NewPos();
    }

    /// <summary>Where it leans to next.</summary>
    private void NewPos()
    {
        (posFrom, rotFrom) = (sheepImage.Rect!.Position, new(0, 0, sheepImage.Angle));
        // For a size of 120 a unit is 1.2, so the target lies within 12 of the middle on both
        // axes. It doesn't build on the last target, so the sheep can't wander off.
        posTo = new Vector2(Between(-Sway, Sway), Between(-Sway, Sway)) * unit;
        rotTo = new(0, 0, Between(-Lean, Lean));
        (moveTimer, moveDuration) = (0, Between(1, 2));
    }

    private void SetState(State next) => (Now, timer) = (next, 0);

    private float Between(float from, float to) => from + Stage.Random.NextSingle() * (to - from);
}
