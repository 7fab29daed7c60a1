using System.Numerics;
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The friend who waits on a cloud at the top.</summary>
public sealed class PetjumpTarget : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        IDLE = 1,

        /// <summary>On its way down to the pet.</summary>
        JUMP = 2,

        /// <summary>Both are together.</summary>
        PET = 3,

        WAIT = 4,
    }

    private const string WAVE = "Wave", MAKE_ROOM = "MakeRoom", CHEER = "Cheer";

    // Seconds; the last ones are those that they have for each other.
    private const float JumpDelay = .2f, JumpDuration = .6f, AfterJumpPause = 1.3f;

    /// <summary>Board units from the foot of the tower and the height of the last bar.</summary>
    private const float X = 168, Height = 22;

    private static readonly Vector3 BesideBoth = new(-66, 106, 0);

    private static readonly SKColor Berry = new(0xFFF985BC);

    private static readonly Choreography Moves = new Choreography()
        .Start(WAVE, new Clip().Of("Friend").ScaleY(.08f, .9f).Y(.08f, 0).Y(.24f, 20, EaseFunc.QuadraticEaseOut).ScaleY(.24f, 1.06f).Y(.4f, 0, EaseFunc.QuadraticEaseIn).ScaleY(.46f, .93f).ScaleY(.6f, 1).Lasting(2.2f).Loop())
        .On(WAVE)
        .On(MAKE_ROOM, new Clip().Of("Friend").X(.3f, 0).X(.6f, 46, EaseFunc.SineEaseInOut).Y(.45f, 16).Y(.6f, 0))
        .On(CHEER, new Clip().Of("Friend").X(0, 46).ScaleY(.08f, .88f).ScaleY(.2f, 1.06f).ScaleY(.3f, 1).Turn(.3f, 5).Turn(.6f, -3).Turn(.9f, 4).Turn(1.2f, 0));

    private static readonly Curve JumpCurveY = Curve.Smooth((0, 0), (.45f, 80), (1, 0));

    private readonly Animator animator = new(Moves);
    private readonly Node targetObject = new("TargetObject", Rect.Centre(0, 0).Shift(X, Height));
    private readonly SmallPet friend = SmallPet.Build("joy", Berry);
    private readonly Particles hearts = new("meeting-hearts");
    private Vector2 posFrom, posTo;
    private float timer;

    public State Now { get; private set; }

    /// <summary>Where the pet lands, from the foot of the tower.</summary>
    public Vector2 PlayerPos => new(X - 56, Node.LocalPosition.Y + 20);

    private static PetjumpGame Game => PetjumpGame.Instance!;

    public Node Build()
    {
        friend.Node.Scale = 1.1f;
        targetObject.Add(new Node("Friend", Rect.Centre(0, 0)) { friend.Node });
        friend.Node.Add(new Node("Bow", Rect.Centre(46, 46).Shift(8, 90)) { new Image("accessories/bow") });
        return new("Target", Rect.Centre(0, 0))
        {
            this, animator,
            new Node("Cloud", Rect.Centre(220, 94).Shift(X - 5, 26)) { new Image("minigames/jump/cloud-1") { Style = PictureStyle.WithEdge(5, 220) } },
            targetObject,
            new Node("HeartsVFX", Rect.Centre(0, 0).Shift(X - 10, 120)) { hearts },
        };
    }

    /// <param name="height">Of the last bar.</param>
    public void Reset(float height)
    {
        Node.LocalPosition = new(0, height, 0);
        targetObject.LocalPosition = new(X, Height, 0);
        hearts.Clear();
        friend.Mood = "joy";
        animator.Fire(WAVE);
        SetState(State.IDLE);
    }

    /// <summary>Sees the pet fall.</summary>
    public void Wince() => friend.Mood = "startled";

    /// <summary>The game is over before the two have had their time.</summary>
    public void Rest() => SetState(State.WAIT);

    public void MakeRoom() => animator.Fire(MAKE_ROOM);

    public void PetReached()
    {
        animator.Fire(CHEER);
        Meet(Node.ToWorld(BesideBoth));
    }

    /// <summary>The other way round: the friend comes down to the pet.</summary>
    public void JumpTo(PetjumpPlayer player)
    {
        (posFrom, posTo) = (new(X, Height), player.TargetPlace - new Vector2(0, Node.LocalPosition.Y));
        AudioManager.Instance.Play("Swish");
        SetState(State.JUMP);
        timer = -JumpDelay;
    }

    private void Jump()
    {
        float x = Easings.Apply(posFrom.X, posTo.X, timer, JumpDuration, EaseFunc.SineEaseOut), y = Easings.Apply(posFrom.Y, posTo.Y, timer, JumpDuration, EaseFunc.Linear);
        targetObject.LocalPosition = new(x, y + JumpCurveY.At(Math.Clamp(timer / JumpDuration, 0, 1)), 0);
        if (timer >= JumpDuration) Meet(targetObject.Position);
    }

    /// <param name="place">In the world.</param>
    private void Meet(Vector3 place)
    {
        hearts.Play();
        AudioManager.Instance.Play("PetKiss");
        Game.OnSuccess2(place);
        SetState(State.PET);
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.JUMP) Jump();
        if (Now != State.PET || timer <= AfterJumpPause) return;
        SetState(State.WAIT);
        Game.OnSuccess3();
    }

    private void SetState(State state) => (Now, timer) = (state, 0);
}
