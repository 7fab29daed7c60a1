/*
 * Runs the pet as a state machine: a call sets the state, and LateUpdate counts the timer and
 * moves the pet until that state is over. A tap leads from START or BAR to JUMP, and CheckLanding
 * then chooses BAR or HIT. HIT turns into FALL, after which PetjumpGame decides between another
 * try and the popup. After the last bar, PetjumpGame calls JumpToTarget from within OnLand. Each
 * state change sets the timer to 0, so a time still needed has to be read first.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The pet on its way up: it jumps straight up, rides the bar on which it lands, and falls when there is none.</summary>
public sealed partial class PetjumpPlayer : Component, ILateUpdated
{
    public enum State
    {
        OFF = 0,
        START = 1,
        JUMP = 2,
        BAR = 3,

        /// <summary>Hangs in the air for a moment.</summary>
        HIT = 4,

        FALL = 5,
        WAIT = 6,
        JUMP_TO_TARGET = 7,
        BACK_TO_START = 8,

        /// <summary>Stays where it is while the tower sinks.</summary>
        FLY_TO_START = 9,
    }

    // Seconds.
    private const float JumpDuration = .4f, HitDuration = .4f, FallDuration = 1.2f, JumpToTargetDuration = .6f, JumpToTargetDelay = .3f, GotoStartDuration = .1f;

    /// <summary>Half of what counts as its foot.</summary>
    private const float FootWidth = 20;

    /// <summary>Where the pet stands on the hill, from the foot of the tower.</summary>
    private const float GroundHeight = 24;

    /// <summary>Out of sight, from the foot of the tower.</summary>
    private const float Abyss = -420;

    /// <summary>
    /// Added to the climb in Rise: the pet gets up to 62 units above the rising BodyY and comes
    /// down to it at the end.
    /// </summary>
    private static readonly Curve LocalJumpCurveY = Curve.Smooth((0, 0), (.55f, 62), (1, 0));

    private PetjumpBar? bar;
    /// <summary>
    /// Both are measured from the foot of the tower, not from BodyY.
    /// </summary>
    private Vector2 from, to;
    /// <summary>
    /// yFrom is a BodyY in JUMP and FLY_TO_START, but a Place.Y in FALL.
    /// </summary>
    private float timer, lastBarDuration, yFrom;
    /// <summary>
    /// FALL can outlast the fall itself while the game takes its break; this lets EndFall run only
    /// once.
    /// </summary>
    private bool hasFallen;

    public State Now { get; private set; }

    /// <summary>
    /// Null unless the jump game is the current one, so whatever uses it needs the game to be open.
    /// </summary>
    private static PetjumpGame Game => PetjumpGame.Instance!;

    public static bool StandsOn(PetjumpBar bar) => Game.Player is { Now: State.BAR } player && player.bar == bar;

    /// <summary>Where a friend has room beside it, from the foot of the tower.</summary>
    public Vector2 TargetPlace => new(Place.X + 56, BodyY + Place.Y);

    public bool CanJump() => Now is State.START or State.BAR;

    public bool Touches(Shape thing) => playerCollider.Touches(thing);

    public void Reset()
    {
        bar = null;
        lastBarDuration = 0;
        BodyY = GroundHeight;
        Place = default;
        playerObject.Active = true;
        animator.Fire(LAND);
        pet.Mood = "eager";
        SetState(State.START);
    }

    public void JumpTo(PetjumpBar next)
    {
        // In BAR the timer holds the seconds spent on the bar. They must be taken before SetState
        // clears them, and are reported on landing; a jump from the ground counts 0.
        lastBarDuration = Now == State.BAR ? timer : 0;
        bar?.Leave();
        bar = next;
        yFrom = BodyY;
        AudioManager.Instance.Play("PetJump");
        animator.Fire(JUMP);
        pet.Mood = "eager";
        SetState(State.JUMP);
    }

    /// <param name="type">None for a jump past the bar.</param>
    public void Hit(PetjumpObstacleType type)
    {
        Game.Pause();
        // None, ThinningBar and ShakingBar all end in LoseFooting.
        if (type is PetjumpObstacleType.Fence or PetjumpObstacleType.Canon or PetjumpObstacleType.Swing) BumpInto(type);
        else LoseFooting();
        SetState(State.HIT);
    }

    private void BumpInto(PetjumpObstacleType type)
    {
        AudioManager.Instance.Play(type == PetjumpObstacleType.Swing ? "PetHitBee" : "PetHitObstacle");
        VFXManager.Instance?.Show("HitVFX", playerObject.ToWorld(new(0, SmallPet.Height, 0)));
        animator.Fire(HIT);
        pet.Mood = "ouch";
    }

    private void LoseFooting()
    {
        AudioManager.Instance.Play("PetHitFall");
        animator.Fire(MISS);
        pet.Mood = "startled";
    }

    /// <summary>Over to the friend.</summary>
    public void JumpToTarget(PetjumpTarget target)
    {
        (from, to) = (new(Place.X, BodyY + Place.Y), target.PlayerPos);
        AudioManager.Instance.Play("Swish", JumpToTargetDelay);
        pet.Mood = "joy";
        SetState(State.JUMP_TO_TARGET);
        // Has to follow SetState, which sets 0. The flight starts once the timer is above 0, so .3
        // seconds of waiting and .6 of flight make .9.
        timer = -JumpToTargetDelay;
    }

    public void Hide()
    {
        // Only the inner node is switched off; this component sits on the outer one. No branch of
        // LateUpdate moves the pet in WAIT.
        playerObject.Active = false;
        SetState(State.WAIT);
    }

    /// <summary>Stands still until the round begins again.</summary>
    public void BackToStart()
    {
        // Keeps the height, so the pet stays down in the abyss until the game's pause is over and
        // Reset puts it on the hill.
        Place = new(0, Place.Y);
        SetState(State.BACK_TO_START);
    }

    /// <summary>The pet leaves the tower, and the round is over.</summary>
    public void FlyToStart()
    {
        (yFrom, from) = (BodyY, new(Place.X, BodyY + Place.Y));
        SetState(State.FLY_TO_START);
    }

    /// <summary>After the bars have moved.</summary>
    public void LateUpdate()
    {
        timer += Clock.Delta;
        switch (Now)
        {
            case State.JUMP:
                Rise();
                break;
            case State.BAR:
                // LandingPos counts from the foot of the tower, Place from BodyY.
                Place = bar!.LandingPos - new Vector2(0, BodyY);
                break;
            case State.HIT when timer > HitDuration:
                Fall();
                break;
            case State.FALL:
                // BodyY stays as it is during a fall. From 304, Place.Y ends at -724, which
                // together make -420.
                Place = new(Place.X, Easings.Apply(yFrom, Abyss - BodyY, timer, FallDuration, EaseFunc.SineEaseIn));
                if (timer > FallDuration + .1f && !hasFallen) EndFall();
                break;
            case State.JUMP_TO_TARGET when timer > 0:
                ApproachTarget();
                break;
            case State.FLY_TO_START:
                Sink();
                break;
        }
        LookAhead();
        // In a fall the ground comes back up with the pet, but no higher than its own place: at
        // 500 it is lowered by 100, from 0 down by nothing. Otherwise BodyY alone counts, so the
        // hop of a jump doesn't shake it.
        float height = Now == State.FALL ? Math.Max(BodyY + Place.Y, 0) : BodyY;
        nearGround.LocalPosition = new(0, -height * Parallax, 0);
    }

    private void Rise()
    {
        BodyY = Easings.Apply(yFrom, bar!.Height, timer, JumpDuration, EaseFunc.SineEaseInOut);
        // The x is the one the last bar left, so the pet goes straight up and only the next bar's
        // position decides whether it lands.
        Place = new(Place.X, LocalJumpCurveY.At(Math.Min(timer / JumpDuration, 1)));
        if (timer >= JumpDuration) CheckLanding();
    }

    private void CheckLanding()
    {
        float x = Place.X;
        // A miss needs the whole foot, 40 units wide, to be off the bar: with EdgeL at -50, an x
        // of -70 misses and -69 lands.
        if (x + FootWidth <= bar!.EdgeL || x - FootWidth >= bar.EdgeR)
        {
            Hit(PetjumpObstacleType.None);
            return;
        }
        bar.Land(x);
        animator.Fire(LAND);
        AudioManager.Instance.Play("ItemAppear", 1, Game.LandingPitch, 0);
        VFXManager.Instance?.Show("PlaceVFX", playerObject.Position);
        pet.Mood = bar.ObstacleType switch
        {
            PetjumpObstacleType.ShakingBar => "surprised",
            PetjumpObstacleType.ThinningBar => "startled",
            _ => "eager",
        };
        // Must come before OnLand, which on the last bar moves on to JUMP_TO_TARGET; set
        // afterwards, BAR would undo that.
        SetState(State.BAR);
        Game.OnLand(lastBarDuration);
    }

    private void Fall()
    {
        yFrom = Place.Y;
        hasFallen = false;
        animator.Fire(START_FALL);
        pet.Mood = "scream";
        AudioManager.Instance.Play("PetFall");
        SetState(State.FALL);
        // Called as the fall begins: the life is gone before AfterFall asks for lives, and the sky
        // waits for the length of the fall.
        Game.OnFall(FallDuration);
    }

    private void EndFall()
    {
        hasFallen = true;
        animator.Fire(IDLE);
        Game.AfterFall();
    }

    private void ApproachTarget()
    {
        float share = Math.Min(timer / JumpToTargetDuration, 1);
        var place = Vector2.Lerp(from, to, share);
        // The straight line to the friend is bent upwards by as much as 1.3 * 62, about 81 units.
        Place = new(place.X, place.Y - BodyY + 1.3f * LocalJumpCurveY.At(share));
        if (share < 1) return;
        animator.Fire(LAND);
        SetState(State.WAIT);
        Game.OnSuccess1a();
    }

    private void Sink()
    {
        BodyY = Easings.Apply(yFrom, 0, timer, GotoStartDuration, EaseFunc.SineEaseInOut);
        // Makes up for the sinking BodyY: with from.Y at 800 and BodyY at 300, Place.Y is 500. The
        // pet keeps its place while the ground returns.
        Place = from - new Vector2(0, BodyY);
        if (timer < GotoStartDuration) return;
        Hide();
        Game.OnSuccess4();
    }

    private void LookAhead()
    {
        // The index moves on as soon as a jump starts, so the pet already looks at the bar after
        // the one it is heading for. On the way to the last bar there is none left.
        if (Game.NextBar is { } next) pet.Watch(next.Node);
        else pet.Glance = default;
    }

    private void SetState(State state)
    {
        (Now, timer) = (state, 0);
        // Every change of state passes through here, so the draught goes out however a jump ends.
        jumpVFX.Active = state == State.JUMP;
    }
}
