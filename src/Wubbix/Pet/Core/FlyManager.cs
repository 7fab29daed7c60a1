using System.Numerics;

namespace Wubbix.Pet;

/// <summary>A snail that crosses the room of a pet that has left something on the floor. It drops coins when it is tapped.</summary>
public sealed class FlyManager : ResizerBase, IUpdated
{
    /// <summary>The snail never stops on its way nor turns round, though it knows how to.</summary>
    public enum State
    {
        OFF = 0,
        WALK_IN = 1,
        IDLE = 2,
        DIE = 3,
        WALK_OUT = 4,
    }

    private const string WALK = "Walk", IDLE = "Idle", DIE = "Die";

    /// <summary>Seconds from the end of one visit to the next.</summary>
    private const float Pause = 7;

    private const float DyingTime = 2.5f;

    /// <summary>Width by height of the screen for which the way is measured.</summary>
    private const float UsualRatio = 9 / 16f;

    private const int LookPriority = -10;

    /// <summary>World units a second.</summary>
    private const float Speed = .5f;

    /// <summary>Half the way from side to side, and the heights at which it may lead.</summary>
    private const float SrcX = 3.4f;
    private static readonly float[] Dests = [-1.2f, -2.1f, -2.7f];

    private static readonly Choreography Moves = new Choreography()
        .Start("Away", new Clip().Of("Shell").Opacity(0, 0))
        .On(WALK, new Clip().Of("Shell").Opacity(0, 0).Of("Body").ScaleX(.45f, 1.07f, EaseFunc.SineEaseInOut).ScaleX(.9f, 1, EaseFunc.SineEaseInOut).Y(.22f, 2).Y(.45f, 0).Y(.67f, 2).Y(.9f, 0).Loop())
        .On(IDLE, new Clip().Of("Shell").Opacity(0, 0))
        .On(DIE, new Clip()
            .Of("Body").Opacity(0, 0).Of("Shell").Opacity(0, 1)
            .Of("Roll").Y(.18f, 46, EaseFunc.QuadraticEaseOut).Y(.42f, 0, EaseFunc.QuadraticEaseIn).Y(.54f, 16, EaseFunc.QuadraticEaseOut).Y(.68f, 0, EaseFunc.QuadraticEaseIn)
            .X(2.3f, 560, EaseFunc.QuadraticEaseIn).Turn(2.3f, -1080, EaseFunc.QuadraticEaseIn));

    private readonly Animator animator = new(Moves);
    private readonly Shape col = new BoxShape(150, 130);
    private readonly Node snail = new("Snail"), coinsSrc = new("CoinsSrc", 0, 50);
    private State state;
    private Vector3 posFrom, posTo;
    private float srcX, timer, duration;
    private double lastSeenTime = -2;

    /// <summary>None until the pet's scene is there.</summary>
    public static FlyManager? Instance => Stage.Current.Scenes.Get<FlyManager>();

    public bool IsActive => state != State.OFF;

    public static Node Build()
    {
        var manager = new FlyManager();
        manager.snail.Scale = PetScene.Pixel;
        manager.snail.Add(manager.col);
        manager.snail.Add(manager.animator);
        manager.snail.Add(manager.coinsSrc);
        manager.snail.Add(new Node("Roll", Rect.Centre(130, 130))
        {
            new Node("Body", Rect.Fill()) { new Image("rooms/snail") },
            new Node("Shell", Rect.Fill()) { new Image("rooms/snail-hidden") },
        });
        return new Node("FlyManager") { manager, manager.snail }.Hidden();
    }

    /// <summary>Sends a snail through the room, unless one is there or has just left.</summary>
    public void Appear()
    {
        if (state != State.OFF || Clock.Time - lastSeenTime < Pause) return;
        Fix();
        float side = Stage.Random.NextSingle() > .5f ? 1 : -1;
        float y = Dests[Stage.Random.Next(Dests.Length)];
        posFrom = new(side * srcX, y, 0);
        posTo = new(-side * srcX, y, 0);
        duration = Vector3.Distance(posFrom, posTo) / Speed;
        snail.LocalPosition = posFrom;
        snail.LocalScale = new Vector3(-side, 1, 1) * PetScene.Pixel;
        SetState(State.WALK_IN);
        animator.Fire(WALK);
        AppManager.AnalyticsEvent("FlyAppear");
    }

    public void Hide() => SetState(State.OFF);

    public void SetState(State state)
    {
        if (state == State.OFF && this.state != State.OFF) lastSeenTime = Clock.Time;
        this.state = state;
        timer = 0;
        Node.Active = state != State.OFF;
    }

    public void SetAnimatorPaused(bool paused) => animator.Speed = paused ? 0 : 1;

    /// <summary>It comes from outside, however wide the screen is.</summary>
    public override void Fix() => srcX = GameUtils.ScreenRatio / UsualRatio * SrcX;

    public void Update()
    {
        timer += Clock.Delta;
        if (state == State.WALK_IN) Crawl(EaseFunc.Linear);
        else if (state == State.WALK_OUT) Crawl(EaseFunc.SineEaseOut);
        else if (state == State.DIE && timer >= DyingTime) SetState(State.OFF);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Stage.Fingers.Down += OnFingerDown;
    }

    protected override void OnDisable() => Stage.Fingers.Down -= OnFingerDown;

    private void Crawl(EaseFunc ease)
    {
        snail.LocalPosition = Easings.Apply(posFrom, posTo, timer, duration, ease);
        PetFace.Instance?.LookAt(snail.Position, LookPriority);
        if (timer < duration) return;
        animator.Fire(IDLE);
        SetState(State.OFF);
    }

    private void OnFingerDown(Finger finger)
    {
        // At night the room lies under the dark, through which the snail can still be reached.
        if (ModalPanel.IsAnyActive() || (finger.StartedOverInterface && !PetStatus.Sleeping)) return;
        if (state is State.WALK_IN or State.IDLE or State.WALK_OUT && col.Contains(Camera.Main!.ToPlane(finger.StartPosition))) Smash();
    }

    private void Smash()
    {
        int coins = FirebaseHelper.GetInt("FlyCoins", 50);
        if (coins > 0)
        {
            UserData.Instance.AddCoins(coins, "snail");
            CoinsPanel.Instance?.PlusCoinsFly(coinsSrc.Position, coins);
        }
        AudioManager.Instance.Play("ZazereSplat");
        AudioManager.Instance.Play("SnailHide", delay: .12f);
        animator.Fire(DIE);
        AppManager.AnalyticsEvent("FlySmash");
        SetState(State.DIE);
    }
}
