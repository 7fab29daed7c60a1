using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>Lives in a hole: looks out, ducks away, and may be hit as long as it is up.</summary>
public sealed class Mole : Component
{
    public enum State
    {
        Free = 0,
        Active = 1,
        Hiding = 2,
    }

    /// <summary>Seconds in which only eyes can be seen in the dark.</summary>
    private const float Peeping = .3f;

    /// <summary>A mole that stays shorter can't be hit.</summary>
    private const float ShortestStay = 1, StayVariation = .5f;

    /// <summary>How far it sinks, and how far below the middle of its hole it stands. Board units.</summary>
    private const float Depth = 178, Foot = 36;

    private const string POPUP = "Popup", HIDE = "Hide", GET_HIT = "GetHit";

    private static readonly Choreography Moves = new Choreography()
        .Start("Below", new Clip().Of("Body").Y(0, -Depth).Of("Eyes").Hide().Of("Paws").Hide())
        .On("Below")
        .On(POPUP, new Clip()
            .Of("Eyes").Show().Scale(0, 0).Scale(.08f, 1).ScaleY(.16f, 1).ScaleY(.19f, .1f).ScaleY(.22f, 1).Hide(Peeping)
            .Of("Body").Y(0, -Depth).Y(Peeping, -Depth).Y(Peeping + .13f, 8, EaseFunc.QuadraticEaseOut).Y(Peeping + .2f, 0)
            .ScaleX(Peeping, .92f).ScaleX(Peeping + .2f, 1)
            .Of("Paws").Hide().Show(Peeping + .2f).ScaleY(Peeping + .2f, 1.6f).ScaleY(Peeping + .27f, 1))
        .On(HIDE, new Clip().Of("Eyes").Hide().Of("Paws").Show().Hide(.05f).Of("Body").Y(0, 0).Y(.05f, 7).Y(.2f, -Depth, EaseFunc.QuadraticEaseIn).Call(nameof(DisableMole), .2f))
        .On(GET_HIT, new Clip()
            .Of("Eyes").Hide().Of("Paws").Show().Hide(.34f)
            .Of("Body").Y(0, 0).ScaleY(.05f, .72f).ScaleX(.05f, 1.16f).ScaleY(.13f, 1.05f).ScaleX(.13f, .97f).ScaleY(.2f, 1).ScaleX(.2f, 1).Y(.34f, 0).Y(.59f, -Depth, EaseFunc.QuadraticEaseIn)
            .Call(nameof(DisableMole), .59f));

    private readonly Image picture = new();
    private Routine? stay;

    public State Now { get; private set; }
    public MoleType Type { get; private set; }

    /// <summary>Moves what hangs below its hole.</summary>
    internal Animator Animator { get; } = new(Moves);

    /// <summary>The part of it that looks out of the hole, and where fingers hit it.</summary>
    public Node Body { get; }

    public Mole() => Body = new("Body", Rect.Centre(0, 0).PivotAt(.5f, 0).Shift(0, -Foot)) { picture };

    public static string PictureOf(MoleType type) => Look(type).Picture;

    /// <param name="seconds">How long it stays up, more or less.</param>
    public void PopUp(MoleType type, float seconds)
    {
        Type = type;
        Show(Look(type));
        SetState(State.Active, POPUP);
        stay = Run(Stay(seconds));
    }

    /// <param name="succesfulHit">The player got it.</param>
    public void Hide(bool succesfulHit)
    {
        if (Now != State.Active) return;
        stay?.Stop();
        if (succesfulHit) Show(HitLook(Type));
        SetState(State.Hiding, succesfulHit ? GET_HIT : HIDE);
    }

    public void OnHit() => Hide(succesfulHit: true);

    /// <summary>Its hole is free for the next one. Called by the clips in which it leaves.</summary>
    public void DisableMole()
    {
        stay?.Stop();
        SetState(State.Free, "Below");
    }

    /// <summary>Whether a finger is on what can be seen of it.</summary>
    public bool IsUnder(Touch touch)
    {
        const float Margin = 8;
        var hole = touch.On(Node);
        return Now == State.Active && hole.Y > -Foot && Body.Rect!.Contains(touch.On(Body), Margin);
    }

    private IEnumerator<Wait> Stay(float seconds)
    {
        yield return Wait.Seconds(Peeping + Math.Max(ShortestStay, seconds + StayVariation * (2 * Stage.Random.NextSingle() - 1)));
        Hide(succesfulHit: false);
    }

    private void SetState(State state, string trigger)
    {
        Now = state;
        Animator.UnfireAll();
        Animator.Fire(trigger);
    }

    private void Show(Figure figure)
    {
        const float Scale = 1.3f;
        picture.Name = figure.Picture;
        picture.Style = PictureStyle.WithEdge(5, Scale * figure.Height);
        Body.Rect!.SizeDelta = new Vector2(figure.Width, figure.Height) * Scale;
    }

    private static Figure Look(MoleType type) => type switch
    {
        MoleType.Special => new("minigames/moles/mole-golden", 72, 128),
        MoleType.Kaboom => new("minigames/moles/mole-bomb", 84, 144),
        _ => new("minigames/moles/mole", 72, 116),
    };

    private static Figure HitLook(MoleType type) => type switch
    {
        MoleType.Special => new("minigames/moles/mole-golden-hit", 84, 118),
        MoleType.Kaboom => Look(type),
        _ => new("minigames/moles/mole-hit", 84, 88),
    };

    /// <summary>All stand on the same ground, but hats and fuses make them higher.</summary>
    private readonly record struct Figure(string Picture, float Width, float Height);
}
