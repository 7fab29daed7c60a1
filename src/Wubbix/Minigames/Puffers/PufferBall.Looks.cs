/*
 * Gives a ball its picture, movements and sounds, following the state that Update and SetState
 * keep. SetSelected, PopNow and others fire named triggers on an animator that plays the clips of
 * Moves. Those clips call methods back by name: for the sounds, and at the end of a pop for
 * PopEnded, which puts the ball away. Live runs last in each Update, after any change of state,
 * and undoes most of the turn that rolling gives the node.
 */
using System.Numerics;

namespace Wubbix.Minigames;

public sealed partial class PufferBall
{
    private const string GROW = "Grow", POP = "Pop", BURST = "Burst", BREATH = "Breath", ACTION = "Action", SELECTED = "Selected", SELECTED_PREV = "SelectedPrev", REMOVE = "Remove";

    /// <summary>On the drawing board, before it is scaled for the jar.</summary>
    private const float Radius0 = 37, Width = 82, Rescale = 1.3f;

    /// <summary>Degrees: a rolling puffer's face only sways.</summary>
    private const float Sway = 13;

    /// <summary>Chance in a second.</summary>
    private const float BreathProb = .35f;

    /// <summary>Degrees a second.</summary>
    private const float TorpedoArrowSpeed = 5;

    /// <summary>
    /// Both POP and BURST have to end with the call of PopEnded: Update has no case for State.POP,
    /// so without it the ball would never be removed. A puffer looks scared first and flies apart
    /// with its sound at .06 seconds; a bomb sounds at once.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Away", new Clip().Of("Skin").Scale(0, 0))
        .On(GROW, new Clip().Of("Skin").Scale(0, .3f).Scale(.14f, 1.08f, EaseFunc.QuadraticEaseOut).Scale(.24f, 1))
        .On(BREATH, new Clip().Of("Skin").Scale(.35f, 1.04f).Scale(.7f, 1))
        .On(ACTION, new Clip().Of("Skin").Scale(.12f, 1.25f, EaseFunc.BackEaseOut).Turn(.2f, 10).Turn(.26f, -10).Turn(.32f, 8).Turn(.38f, 0).Scale(.5f, 1.12f))
        .On(POP, new Clip().Of("Skin").Cue(nameof(PufferColorSprite.LookScared)).Scale(.06f, 1.2f).Cue(nameof(PufferColorSprite.FlyApart), .06f).Cue(nameof(PlayPopSFX), .06f)
            .Scale(.061f, .8f).Scale(.3f, 1.35f, EaseFunc.QuadraticEaseOut).Opacity(.17f, 1).Opacity(.32f, 0).Call(nameof(PopEnded), .32f))
        .On(BURST, new Clip().Of("Skin").Cue(nameof(PlayPopSFX)).Scale(.1f, 1.4f, EaseFunc.QuadraticEaseOut).Opacity(.06f, 1).Opacity(.2f, 0).Call(nameof(PopEnded), .26f))
        .Layer("Chain")
        .While(SELECTED, new Clip().Of("Skin").Cue(nameof(PlaySelectSFX)).Scale(.06f, 1.12f, EaseFunc.QuadraticEaseOut).Scale(.12f, 1.03f))
        .Layer("Hop")
        .On(SELECTED_PREV, new Clip().Of("Skin").Y(.06f, 4, EaseFunc.QuadraticEaseOut).Y(.14f, 0));

    /// <summary>The strap slides off.</summary>
    private static readonly Choreography LockMoves = new Choreography().On(REMOVE, new Clip().Y(.2f, -46, EaseFunc.QuadraticEaseIn).Opacity(.08f, 1).Opacity(.2f, 0).ThenHide());

    private readonly Animator animator = new(Moves), lockAnimator = new(LockMoves);
    private readonly PufferColorSprite colorSprite = new(PictureStyle.WithEdge(4.5f, Width));
    private readonly Node freezeRotation, torpedoArrow = new Node("TorpedoArrow", Rect.Centre(104, 104)) { new Image("minigames/puffers/torpedo-arrow") }.Hidden();
    private readonly Node skin = new("Skin", Rect.Centre(Width, Width));
    /// <summary>
    /// The clips call PlaySelectSFX without arguments, so SetSelected leaves the pitch here before
    /// it sets the trigger.
    /// </summary>
    private float torpedoAngle, pitchOffset;

    /// <summary>Nothing is seen of it above this height, where it comes from.</summary>
    private float curtain;

    private bool canPlayPopSfx, selected;

    /// <summary>
    /// UnlockNow clears Locked but leaves this node active, so that the strap can be seen sliding
    /// off; the clip hides it at its end. SetLocked shows it again.
    /// </summary>
    private Node Lock { get; } = new("Lock", Rect.Centre(Width, Width));

    /// <summary>The direction of a torpedo's line, in degrees against the clock from straight up.</summary>
    public float TorpedoAngle => torpedoAngle;

    public static PufferBall Build()
    {
        var ball = new PufferBall();
        ball.skin.Add(new Group());
        ball.skin.Add(ball.colorSprite.Picture);
        ball.Lock.Add(new Group());
        ball.Lock.Add(ball.lockAnimator);
        ball.Lock.Add(new Image("minigames/puffers/lock") { Style = PictureStyle.WithEdge(2.5f, Width) });
        _ = new Node("Puffer", Rect.Centre(Width, Width)) { ball, ball.colorSprite, ball.body, ball.circle, ball.animator, ball.torpedoArrow, ball.freezeRotation };
        ball.Node.Scale = Rescale;
        return ball;
    }

    /// <summary>Has all that a ball can look like drawn beside the frames.</summary>
    public void PreparePictures()
    {
        colorSprite.Prepare();
        Image.PrepareBelow(Node);
    }

    /// <param name="pitchOffset">Each one of a chain sounds higher than the one before.</param>
    public void SetSelected(bool selected, float pitchOffset)
    {
        (this.selected, this.pitchOffset) = (selected, pitchOffset);
        animator.Set(SELECTED, selected);
        // During onboarding SetOnboarding decides the order, and a selection must not lift a ball
        // out of it.
        if (!inOnboarding) Node.Order = selected ? PuffersGame.InTheChain : IsBomb ? 1 : 0;
    }

    /// <summary>Another one has joined the chain.</summary>
    public void SelectPrev() => animator.Fire(SELECTED_PREV);

    /// <summary>A colour bomb charges itself.</summary>
    public void Action() => animator.Fire(ACTION);

    // ---- called by the movements

    public void PlaySelectSFX() => AudioManager.Instance.Play("PufferSelect", 1, 1 + pitchOffset, 0);

    public void PlayPopSFX()
    {
        if (canPlayPopSfx) AudioManager.Instance.Play(IsBomb ? "Explode" : "PufferPop");
    }

    // ---- frames

    private void Live()
    {
        // Appear sets the curtain to infinity, so a ball that grows in place shows at once;
        // AppearFall lowers it afterwards.
        freezeRotation.Active = Node.Position.Y < curtain;
        float turn = Node.Angle;
        // Taking off the node's turn leaves just the sway: at a turn of 90 the angle is 13 - 90 =
        // -77, seen as 13 degrees; at 180 the face is upright.
        freezeRotation.Angle = Sway * MathF.Sin(turn * MathF.PI / 180) - turn;
        // The arrow hangs on the rolling node, so its turn comes off here too.
        if (BombType == BombType.TORPEDO) torpedoArrow.Angle = torpedoAngle - turn;
        if (Now != State.PLAY) return;
        // Scaled by the frame's length, so the rate hardly depends on the frame rate: a resting
        // ball breathes about every three seconds.
        if (!selected && Stage.Random.NextSingle() < BreathProb * Clock.Delta && !IsMoving(SlowSpeed)) animator.Fire(BREATH);
        // Stands still once the ball leaves PLAY, so a torpedo keeps its line while it pops.
        if (BombType == BombType.TORPEDO) torpedoAngle += TorpedoArrowSpeed * Clock.Delta;
        if (!IsBomb) colorSprite.ShowFace(selected);
    }
}
