using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>Something that lies ready in the wash room, until a finger takes it over to the pet.</summary>
public abstract class CareTool : ResizerBase, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Lies on its place.</summary>
        IDLE = 1,

        DRAG = 2,

        /// <summary>On its way back.</summary>
        RETURN = 3,

        /// <summary>Does its work without the finger.</summary>
        USE = 4,
    }

    protected const string CTA = "CTA";
    protected const float RETURN_DURATION = .4f;

    private const string DRAG = "Drag";

    /// <summary>Asks to be taken.</summary>
    private static readonly Clip Nudge = new Clip().Of(HeldSticker.Body)
        .Turn(0, 0).Turn(.1f, 9).Turn(.24f, -9).Turn(.38f, 7).Turn(.52f, -5).Turn(.66f, 0)
        .Y(0, 0).Y(.16f, 16, EaseFunc.SineEaseOut).Y(.34f, 0, EaseFunc.SineEaseIn).Y(.44f, 7).Y(.56f, 0);

    protected readonly Animator animator;
    protected readonly HeldSticker sticker;
    protected readonly Shape col;
    protected Grip grip;
    protected float timer;
    protected Vector3 posFrom;

    /// <summary>The jelly's own setting, while the tool changes it.</summary>
    private bool? wasFixed;

    protected CareTool(string picture, float size, Choreography moves, Vector2 offset = default)
    {
        animator = new Animator(moves);
        sticker = new HeldSticker("Image", size, picture);
        col = new CircleShape(size / 2) { Offset = offset };
        sticker.Node.LocalPosition = new(offset, 0);
        grip = new Grip(this, sticker.Node);
    }

    public State Now { get; private set; }

    protected abstract Vector3 RestPlace { get; }
    protected virtual bool CanBeTaken => Now is State.IDLE or State.RETURN;

    /// <summary>How much the pet wants to see it.</summary>
    protected virtual int LookPriority => 205;

    public virtual bool IsTouchingFinger(Finger finger) => Now == State.DRAG && grip.IsOf(finger);

    /// <summary>Puts it on its place, unless the player has it in hand.</summary>
    public void Show()
    {
        if (Now == State.DRAG) return;
        bool isNew = Now == State.OFF;
        Node.Active = true;
        ResetPosition();
        SetState(State.IDLE);
        if (isNew) sticker.SlapOn();
    }

    /// <summary>Back to where it lies ready.</summary>
    public void ResetPosition() => Node.Position = RestPlace;

    public void Hide() => Node.Active = false;

    public virtual void ShowCTA()
    {
        if (Now != State.IDLE) return;
        timer = 0;
        animator.Fire(CTA);
    }

    /// <summary>The furniture it lies on is fitted in the same frame, perhaps later.</summary>
    public override void Fix() => GameUtils.DelayedFrameActionInvoke(this, () =>
    {
        if (AppManager.Ready && Now == State.IDLE) ResetPosition();
    }, 1);

    public virtual void Update()
    {
        timer += Clock.Delta;
        switch (Now)
        {
            case State.IDLE: Rest(); break;
            case State.DRAG: Carry(); break;
            case State.RETURN: GoBack(); break;
            case State.USE: Use(); break;
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Stage.Fingers.Down += OnFingerDown;
        Stage.Fingers.Up += OnFingerUp;
    }

    protected override void OnDisable()
    {
        Stage.Fingers.Down -= OnFingerDown;
        Stage.Fingers.Up -= OnFingerUp;
        if (!IsGone) SetState(State.OFF);
    }

    /// <summary>What every tool does; more may follow.</summary>
    protected static Choreography Nudges() => new Choreography().On(CTA, Nudge).Go(new("Idle") { From = [CTA], When = [DRAG] });

    /// <summary>What is carried itself is lifted, too.</summary>
    protected static Choreography NudgesAndLifts() => Nudges().Layer("Height").While(DRAG, HeldSticker.Lift).Layer("Work");

    protected Node Assemble(string name, params ReadOnlySpan<Node> more)
    {
        var node = new Node(name, Rect.Centre(0, 0)) { this, animator, col, sticker.Node };
        foreach (var part in more) node.Add(part);
        return node.Hidden();
    }

    protected virtual void SetState(State next)
    {
        Now = next;
        timer = 0;
        posFrom = Node.Position;
        // What is in use lies over what isn't.
        Node.Order = next > State.IDLE ? 1 : 0;
        animator.Unfire(CTA);
        animator.Set(DRAG, next == State.DRAG);
        if (next == State.DRAG) Glide();
        else StopGliding();
    }

    /// <summary>What is soft slides over the jelly; only a bare finger holds on to it.</summary>
    private void Glide()
    {
        if (wasFixed is not null || Slimer.Instance is not { } slimer) return;
        wasFixed = slimer.IsFixedDuringSwipe;
        slimer.IsFixedDuringSwipe = false;
    }

    private void StopGliding()
    {
        if (wasFixed is { } isFixed && Slimer.Instance is { } slimer) slimer.IsFixedDuringSwipe = isFixed;
        wasFixed = null;
    }

    /// <summary>False when there is a reason not to take it now.</summary>
    protected virtual bool MayBeTaken(Finger finger) => true;

    protected virtual void OnTaken() { }
    protected abstract void OnLetGo();

    // ---- every frame

    protected virtual void Rest() { }

    protected virtual void Carry()
    {
        grip.Follow();
        PetFace.Instance?.LookAt(grip.Goal, LookPriority);
    }

    protected virtual void GoBack()
    {
        Node.Position = Easings.Apply(posFrom, RestPlace, timer, RETURN_DURATION, EaseFunc.SineEaseOut);
        grip.Lean();
        if (timer < RETURN_DURATION) return;
        AudioManager.Instance.Play("StickerSlap");
        SetState(State.IDLE);
    }

    protected virtual void Use() { }

    private void OnFingerDown(Finger finger)
    {
        if (ModalPanel.IsAnyActive() || !CanBeTaken || !col.Contains(Camera.Main!.ToPlane(finger.StartPosition)) || !MayBeTaken(finger)) return;
        grip.Take(finger);
        SetState(State.DRAG);
        OnTaken();
    }

    private void OnFingerUp(Finger finger)
    {
        if (Now != State.DRAG || !grip.IsOf(finger)) return;
        grip.Follow();
        OnLetGo();
    }
}
