using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A bar that slides to and fro. It may carry an obstacle and a coin. All places are board units from the foot of the tower.</summary>
public sealed partial class PetjumpBar : Component, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Appears a little later than the one below.</summary>
        WAIT = 1,

        MOVE = 2,
        PAUSE = 3,
        HIDE = 4,
    }

    /// <summary>Seconds between two shots.</summary>
    public const float CANON_INTERVAL = 1.6f;

    /// <summary>Seconds from edge to edge of the tower at speed 1.</summary>
    private const float BASIC_MOVE_DURATION = 20;

    private const float TowerWidth = 600, PlayEdge = 270;

    private State statePaused;
    private AudioSource? loop;
    private PetjumpBarCoin? coin;
    private Vector2 coinPos, landingPos;
    private float timer, range, speed, delay, xFrom, xTo, duration, canonTimer, shakeDirection;
    private int firstDirection, direction;
    private bool touchesPet;

    public PetjumpObstacleType ObstacleType { get; }
    public State Now { get; private set; }

    /// <summary>Left and right end.</summary>
    public float EdgeL => X - HalfWidth;
    public float EdgeR => X + HalfWidth;

    public float Height => Node.LocalPosition.Y;

    /// <summary>Where the pet stands.</summary>
    public Vector2 LandingPos => new Vector2(X, Height) + landingPos;

    private float X
    {
        get => barObject.LocalPosition.X;
        set => barObject.LocalPosition = new(value, 0, 0);
    }

    private static PetjumpGame Game => PetjumpGame.Instance!;

    // ---- the round's side

    /// <param name="range">How far its end gets, of the way to the edge.</param>
    /// <param name="direction">In which it sets off: 1 is to the right, -1 to the left.</param>
    /// <param name="delay">Seconds until it appears.</param>
    public void Set(float range, float speed, int direction, float delay)
    {
        (this.range, this.speed, firstDirection, this.delay) = (range, speed, direction, delay);
        Wait();
    }

    /// <param name="side">On which fences and cannons stand.</param>
    public void Face(int side) => obstacle!.Face(side);

    public void AddCoin(PetjumpBarCoin coin, Vector2 pos)
    {
        (this.coin, coinPos) = (coin, pos);
        coin.Wait();
        UpdateCoin();
    }

    public void Pause()
    {
        if (Now == State.PAUSE) return;
        statePaused = Now;
        StopLoopSFX();
        SetState(State.PAUSE);
    }

    /// <summary>The same bar for another try: it goes on from where it stands, the other way.</summary>
    public void Reset()
    {
        StopLoopSFX();
        bool hadAppeared = Now == State.MOVE || (Now == State.PAUSE && statePaused == State.MOVE);
        if (hadAppeared)
        {
            ResetThinning();
            ChangeDirection();
            StartMove();
        }
        else Wait();
    }

    public void Hide()
    {
        StopLoopSFX();
        coin?.Hide();
        animator.Fire(DISAPPEAR);
        SetState(State.HIDE);
    }

    public void Remove()
    {
        StopLoopSFX();
        coin = null;
        SetState(State.OFF);
    }

    /// <summary>It begins again as soon as the bar moves on with the pet.</summary>
    public void StopLoopSFX()
    {
        loop?.Stop();
        loop = null;
    }

    // ---- the pet's side

    /// <summary>The pet stands on it from now on.</summary>
    /// <param name="x">Where it has come down.</param>
    public void Land(float x)
    {
        landingPos = new(x - X, FootHeight);
        animator.Fire(LANDED);
        if (ObstacleType == PetjumpObstacleType.ThinningBar) StartThinning();
        if (ObstacleType == PetjumpObstacleType.ShakingBar) animator.Set(SHAKING, true);
    }

    /// <summary>The pet has left it.</summary>
    public void Leave()
    {
        StopLoopSFX();
        ResetThinning();
        animator.Set(SHAKING, false);
    }

    /// <summary>Nothing is left of it.</summary>
    public void ThinningDone()
    {
        if (PetjumpPlayer.StandsOn(this)) Game.Player.Hit(PetjumpObstacleType.ThinningBar);
    }

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.WAIT && timer >= 0) Appear();
        else if (Now == State.MOVE) Move();
        UpdateCoin();
    }

    private void Wait()
    {
        X = 0;
        direction = firstDirection;
        canonTimer = 1;
        shakeDirection = RandomSide();
        coin?.Wait();
        animator.Fire(WAIT);
        SetState(State.WAIT);
        timer = -delay;
    }

    private void Appear()
    {
        animator.Fire(APPEAR);
        obstacle?.Appear(RandomSide());
        coin?.Appear();
        StartMove();
    }

    private void StartMove()
    {
        xFrom = X;
        xTo = direction * Math.Max(PlayEdge * range - HalfWidth, .1f);
        duration = Math.Max(Math.Abs(xTo - xFrom) / TowerWidth * BASIC_MOVE_DURATION / speed, .001f);
        SetState(State.MOVE);
    }

    private void Move()
    {
        X = Easings.Apply(xFrom, xTo, timer, duration, EaseFunc.Linear);
        if (timer >= duration)
        {
            ChangeDirection();
            StartMove();
        }
        if (ObstacleType == PetjumpObstacleType.Canon) UpdateCanon();
        if (PetjumpPlayer.StandsOn(this)) CarryPet();
        if (obstacle is not null) UpdateHit(obstacle.Shape);
    }

    private void CarryPet()
    {
        if (ObstacleType == PetjumpObstacleType.ShakingBar)
        {
            UpdateShake();
            loop ??= AudioManager.Instance.PlayLoop("ShakingBar");
        }
        else if (ObstacleType == PetjumpObstacleType.ThinningBar) loop ??= AudioManager.Instance.PlayLoop("ThinningBar");
    }

    private void ChangeDirection() => direction = -direction;

    /// <summary>What touches a standing pet does no harm, not even when the pet jumps off.</summary>
    private void UpdateHit(Shape thing)
    {
        bool touched = touchesPet;
        touchesPet = Game.Player.Touches(thing);
        if (touchesPet && !touched && Game.Player.Now == PetjumpPlayer.State.JUMP) Game.Player.Hit(ObstacleType);
    }

    private void UpdateCanon()
    {
        canonTimer += Clock.Delta;
        if (canonTimer <= CANON_INTERVAL) return;
        canonTimer = 0;
        obstacle!.Shoot();
    }

    /// <summary>The pet slips about, but never off the bar.</summary>
    private void UpdateShake()
    {
        const float Slip = 72, Tremble = 3, TurnsPerSecond = .9f;
        float x = landingPos.X + shakeDirection * Slip * Clock.Delta * (.2f + 1.6f * Stage.Random.NextSingle());
        if (Math.Abs(x) > HalfWidth || Stage.Random.NextSingle() < TurnsPerSecond * Clock.Delta) shakeDirection = -shakeDirection;
        landingPos = new(Math.Clamp(x, -HalfWidth, HalfWidth), FootHeight + Tremble * (2 * Stage.Random.NextSingle() - 1));
    }

    private void UpdateCoin()
    {
        if (coin is null) return;
        coin.Node.LocalPosition = new(X + coinPos.X, Height + coinPos.Y, 0);
        if (!coin.CanBeCaught || Game.Player.Now != PetjumpPlayer.State.JUMP || !Game.Player.Touches(coin.Shape)) return;
        coin.Catch();
        coin = null;
    }

    private void StartThinning()
    {
        animator.Fire(SHRINK);
        drops.Play();
    }

    private void ResetThinning()
    {
        if (ObstacleType != PetjumpObstacleType.ThinningBar) return;
        drops.Stop();
        animator.Fire(RESET);
    }

    private static int RandomSide() => Stage.Current.Random.NextSingle() > .5f ? 1 : -1;

    private void SetState(State state)
    {
        (Now, timer) = (state, 0);
        Node.Active = state != State.OFF;
    }
}
