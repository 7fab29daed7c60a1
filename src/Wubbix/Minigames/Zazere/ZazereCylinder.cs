/*
 * Moves the cake through a round: it grows, turns in play, then shrinks away or flies to the pet.
 * StartRound and StopRound set a state through SetState, which restarts timer and sets the
 * starting scale; Update turns the cake and lets Appear or Disappear go on to the next state when
 * their time is up. Three nested nodes share the movement: Node takes scale and place, rest the
 * bump, turntable the angle, so none overwrites another.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The turning cake.</summary>
public sealed class ZazereCylinder : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        APPEAR = 1,
        PLAY = 2,
        DISAPPEAR = 3,
    }

    public const float APPEAR_DURATION = .6f, DISAPPEAR_DURATION = .4f;

    /// <summary>The cake looks different in each of so many rounds.</summary>
    private const int StyleCount = 4;

    /// <summary>How small the cake is when it reaches the pet's mouth.</summary>
    private const float Bite = .22f;

    private const float Size = 414, Candle = .74f, CandleRadius = 192, WholeScale = 1.07f;

    private static readonly PictureStyle Rotating = new(7 / Size, false);
    private static readonly Clip Bump = new Clip().Scale(.05f, .965f).Scale(.15f, 1.02f).Scale(.24f, 1);

    private readonly Image icing = new() { Style = Rotating };
    private readonly Node turntable = new("Turntable", Rect.Fill());
    private readonly Node rest;
    /// <summary>
    /// Where the cake stood when it began to leave; SetState brings it back there if an eater was
    /// given.
    /// </summary>
    private Vector3 home;
    private Node? eater;
    private float timer, currentSpeed;

    private ZazereCylinder() => rest = new("Scaled", Rect.Fill())
    {
        new Node("Shadow", Rect.Fill().Shift(0, -14)) { new Image("minigames/cake/plate") { Style = PictureStyle.FarShadow, Tint = Palette.Cocoa.WithAlpha(90) } },
        turntable,
    };

    public State Now { get; private set; }

    /// <summary>Where candles stand, under the icing.</summary>
    public Node Candles { get; } = new("Candles", Rect.Centre(0, 0));

    /// <summary>The lowest place for a candle, as large as candles are there. It doesn't turn.</summary>
    public Node Target { get; } = new("NeedleTarget", Rect.Centre(0, 0).Shift(0, -CandleRadius));

    /// <param name="x">On the drawing board.</param>
    /// <param name="y">On the drawing board.</param>
    public static ZazereCylinder Build(float x, float y)
    {
        var cake = new ZazereCylinder();
        cake.turntable.Add(new Node("Plate", Rect.Fill()) { new Image("minigames/cake/plate") { Style = Rotating } });
        cake.turntable.Add(cake.Candles);
        cake.turntable.Add(new Node("Icing", Rect.Centre(330, 330)) { cake.icing });
        cake.rest.Add(cake.Target);
        cake.Target.Scale = Candle;
        cake.Candles.Scale = 1;
        // Clear writes to Node, so the cake has to be put into one first.
        _ = new Node("Cake", Rect.OnBoard(x, y, Size, Size)) { cake, cake.rest };
        cake.Clear();
        return cake;
    }

    public bool IsPlaying() => Now == State.PLAY;

    /// <param name="speed">Degrees a second.</param>
    /// <param name="styleIndex">The round's number, from 1.</param>
    public void StartRound(float speed, int styleIndex)
    {
        currentSpeed = speed;
        // Rounds 1 to 4 give icings 1 to 4, and round 5 gives 1 again. A round 0 would name
        // icing-0, which OnStart doesn't prepare.
        icing.Name = Icing((styleIndex - 1) % StyleCount + 1);
        SetState(State.APPEAR);
    }

    /// <summary>The cake goes; the pet may get it.</summary>
    public void StopRound(Node? eater)
    {
        this.eater = eater;
        SetState(State.DISAPPEAR);
    }

    public void SwapDirection() => currentSpeed = -currentSpeed;

    /// <summary>A candle has hit it.</summary>
    public void Shake() => rest.Play(Bump);

    public void SpreadStartNeedles(IReadOnlyList<ZazereNeedle> needles)
    {
        // Spaced evenly: three candles stand at 0, 120 and 240 degrees. With none, the loop and
        // its division are skipped.
        for (int i = 0; i < needles.Count; i++)
        {
            needles[i].AppearOnCake(Candles, new(0, -CandleRadius), i * 360f / needles.Count);
            needles[i].Node.Scale = Candle;
        }
    }

    public void Clear() => SetState(State.OFF);

    protected override void OnStart() => icing.Prepare([.. Enumerable.Range(1, StyleCount).Select(Icing)]);

    public void Update()
    {
        timer += Clock.Delta;
        // The cake turns while it comes and goes too, not just in play.
        if (Now != State.OFF) turntable.Angle += currentSpeed * Clock.Delta;
        if (Now == State.APPEAR) Appear();
        else if (Now == State.DISAPPEAR) Disappear();
    }

    private static string Icing(int number) => $"minigames/cake/icing-{number}";

    private void Appear()
    {
        SetScale(Easings.Apply(0, 1, timer, APPEAR_DURATION, EaseFunc.BackEaseOut, .5f));
        if (timer >= APPEAR_DURATION) SetState(State.PLAY);
    }

    private void Disappear()
    {
        // Without an eater the cake shrinks to nothing where it stands.
        SetScale(Easings.Apply(1, eater is null ? 0 : Bite, timer, DISAPPEAR_DURATION, EaseFunc.SineEaseIn, .5f));
        if (eater is not null) Node.Position = Vector3.Lerp(home, eater.Position, Easings.Apply(0, 1, timer, DISAPPEAR_DURATION, EaseFunc.QuadraticEaseIn));
        if (timer < DISAPPEAR_DURATION) return;
        ZazereGame.Instance!.ClearCakeNeedles();
        SetState(State.OFF);
    }

    private void SetState(State state)
    {
        // Remembered before Disappear moves the node. Since the way back hangs on OFF, Clear also
        // returns a cake that is halfway to the mouth.
        if (state == State.DISAPPEAR) home = Node.Position;
        else if (state == State.OFF && eater is not null)
        {
            Node.Position = home;
            eater = null;
        }
        (Now, timer) = (state, 0);
        // APPEAR starts at 0 and grows from there; PLAY sets exactly 1, whatever the last easing
        // step left.
        SetScale(state is State.PLAY or State.DISAPPEAR ? 1 : 0);
    }

    private void SetScale(float factor) => Node.Scale = factor * WholeScale;
}
