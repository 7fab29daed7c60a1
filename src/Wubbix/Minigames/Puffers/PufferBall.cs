using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A ball of the jar: a puffer, or a bomb.</summary>
public sealed partial class PufferBall : Component, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Placed, but not there yet.</summary>
        WAIT = 1,

        FALL = 2,
        PLAY = 3,
        POP_DELAY = 4,
        POP = 5,
        UNLOCK_DELAY = 6,
    }

    // Units a second, and seconds.
    private const float SlowSpeed = 1, HardLanding = 2, ShortestFall = .4f;

    /// <summary>Bombs lie a little nearer to the viewer. It also makes a torpedo's line slimmer.</summary>
    private const float BombDepth = -.5f;

    private readonly Body body = new() { Friction = .15f, Bounce = .12f };
    private readonly CircleShape circle = new(Radius0);
    private State nextState;

    /// <summary>Seconds in this state; below 0 something is still to come.</summary>
    private float timer;

    private bool inOnboarding;

    private PufferBall()
    {
        body.Touched += OnTouched;
        freezeRotation = new("FreezeRotation", Rect.Centre(0, 0)) { skin, Lock };
    }

    public Action<PufferBall>? OnPopEnded { get; set; }

    public State Now { get; private set; }
    public int Type { get; private set; }
    public BombType BombType { get; private set; }
    public bool Locked { get; private set; }

    /// <summary>In the dark, while the first chain is explained: can't be touched.</summary>
    public bool Hidden { get; private set; }

    public bool IsBomb => BombType != BombType.NONE;
    public bool IsPlaying => Now == State.PLAY;
    public bool IsTouchable => IsPlaying && !Hidden;
    public float Radius => circle.WorldRadius;

    /// <summary>Faster than so many units a second.</summary>
    public bool IsMoving(float speed) => body.Speed > speed;

    /// <summary>Between the middles, as the player sees it.</summary>
    public static float Distance(PufferBall one, PufferBall other)
    {
        var way = one.Node.Position - other.Node.Position;
        return new Vector2(way.X, way.Y).Length();
    }

    /// <summary>The lowest first.</summary>
    public static int CompareByPosY(PufferBall one, PufferBall other) => one.Node.Position.Y.CompareTo(other.Node.Position.Y);

    /// <param name="gap">The widest that still counts as touching.</param>
    public static bool CheckConnect(PufferBall one, PufferBall other, float gap) => Distance(one, other) - one.Radius - other.Radius < gap;

    // ---- coming

    public void SetType(int type, BombType bomb)
    {
        (Type, BombType) = (type, bomb);
        torpedoAngle = Stage.Random.Next(360);
        colorSprite.SetType(type, bomb);
        torpedoArrow.Active = bomb == BombType.TORPEDO;
    }

    public void SetLocked(bool locked)
    {
        Locked = locked;
        Lock.Active = locked;
    }

    /// <summary>Grows right there.</summary>
    public void AppearPlay(Vector3 place, float delay) => Appear(place, delay, State.PLAY);

    /// <summary>Drops from there.</summary>
    /// <param name="curtain">The height at which it comes into view.</param>
    public void AppearFall(Vector3 place, float delay, float curtain)
    {
        Appear(place, delay, State.FALL);
        this.curtain = curtain;
    }

    /// <summary>Lets it stand out from the others, or leaves it in the dark with them.</summary>
    public void SetOnboarding(bool onboarding, bool hidden)
    {
        (inOnboarding, Hidden) = (onboarding, onboarding && hidden);
        Node.Order = onboarding && !hidden ? PuffersGame.InTheLight : IsBomb ? 1 : 0;
        SetPhysics();
    }

    // ---- going

    /// <param name="sfx">Whether it is heard.</param>
    /// <returns>False when it is popping already.</returns>
    public bool Pop(float delay, bool sfx)
    {
        if (Now is State.POP_DELAY or State.POP) return false;
        canPlayPopSfx = sfx;
        SetState(State.POP_DELAY, delay);
        if (delay <= 0) PopNow();
        return true;
    }

    /// <summary>The end of its last movement.</summary>
    public void PopEnded()
    {
        if (Now != State.POP) return;
        OnPopEnded?.Invoke(this);
        Remove();
    }

    /// <returns>Whether there was a lock.</returns>
    public bool RemoveLock(float delay)
    {
        if (!Locked) return false;
        SetState(State.UNLOCK_DELAY, delay);
        if (delay <= 0) UnlockNow();
        return true;
    }

    /// <summary>Back to the others that wait to be used.</summary>
    public void Remove() => SetState(State.OFF);

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        switch (Now)
        {
            case State.WAIT when timer >= 0:
                SetState(nextState);
                animator.Fire(GROW);
                break;
            case State.FALL when timer >= ShortestFall && !IsMoving(SlowSpeed):
                SetState(State.PLAY);
                break;
            case State.POP_DELAY when timer >= 0:
                PopNow();
                break;
            case State.UNLOCK_DELAY when timer >= 0:
                UnlockNow();
                break;
        }
        Live();
    }

    private void Appear(Vector3 place, float delay, State next)
    {
        SetState(State.WAIT, delay);
        nextState = next;
        curtain = float.PositiveInfinity;
        Node.Position = place with { Z = IsBomb ? BombDepth : 0 };
        Node.Angle = BombType == BombType.NUKE ? Stage.Random.Next(-20, 20) : Stage.Random.Next(360);
        SetSelected(false, 0);
        SetOnboarding(false, false);
    }

    private void PopNow()
    {
        if (Locked) lockAnimator.Fire(REMOVE);
        SetState(State.POP);
        animator.Fire(IsBomb ? BURST : POP);
        VFXManager.Instance?.Show(IsBomb ? "HitVFX" : "BasePufferPop", Node.Position);
    }

    private void UnlockNow()
    {
        lockAnimator.Fire(REMOVE);
        VFXManager.Instance?.Show("RemoveLock", Node.Position);
        Locked = false;
        SetSelected(false, 0);
        SetState(State.PLAY);
    }

    private void OnTouched(Contact contact)
    {
        if (Now != State.FALL || contact.Speed <= HardLanding) return;
        if (contact.Other.Node.Name != PufferJar.BOTTOM && contact.Other.Get<PufferBall>() is not { IsPlaying: true }) return;
        AudioManager.Instance.Play("PufferFall");
        SetState(State.PLAY);
    }

    /// <param name="delay">Seconds until it begins.</param>
    private void SetState(State state, float delay = 0)
    {
        (Now, timer) = (state, -delay);
        SetPhysics();
        Node.Active = state != State.OFF;
    }

    private void SetPhysics()
    {
        // Whoever still waits above the jar is in nobody's way.
        circle.Enabled = Now != State.WAIT || nextState == State.PLAY;
        body.Frozen = Now is State.FALL or State.PLAY && !inOnboarding ? Freeze.None : Freeze.All;
    }
}
