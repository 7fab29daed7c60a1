namespace Wubbix.Minigames;

/// <summary>What stands or flies over a bar and throws the pet back: a fence, a bee, or a cannon with its ball.</summary>
public sealed class PetjumpObstacle : Component
{
    private const string RIGHT = "Right", LEFT = "Left", SHOOT = "Shoot";

    /// <summary>Board units: the bee hangs on an invisible thread.</summary>
    private const float Thread = 112;

    /// <summary>Seconds in which a cannon holds its breath, and in which its ball flies.</summary>
    private const float Aiming = .35f, Flight = .6f;

    private static readonly Choreography BeeMoves = new Choreography()
        .Start("Rest").On(RIGHT, Swing(1)).On(LEFT, Swing(-1));

    private static readonly Choreography CanonMoves = new Choreography()
        .Start("Rest", new Clip().Of("Ball").Hide())
        .On(SHOOT, new Clip()
            .Of("Barrel").ScaleY(Aiming, 1.16f).ScaleX(Aiming, .88f).X(Aiming, 8, EaseFunc.QuadraticEaseOut)
            .ScaleY(Aiming + .06f, .9f).ScaleX(Aiming + .06f, 1.1f).X(Aiming + .06f, -5).ScaleY(Aiming + .22f, 1).ScaleX(Aiming + .22f, 1).X(Aiming + .22f, 0)
            .Of("Ball").Hide().Show(Aiming).X(Aiming, 0).X(Aiming + Flight, -250, EaseFunc.Linear)
            .Scale(Aiming, .7f).Scale(Aiming + .08f, 1).Scale(Aiming + Flight - .1f, 1).Scale(Aiming + Flight, 0).Hide(Aiming + Flight)
            .Cue(nameof(PlayAnimSFX), Aiming));

    private static readonly PaperStyle Arc = new(static sheet => sheet.Dots("M-84 -38Q0 40 84 -38", Palette.Paper, 5, 15));

    private static readonly PaperStyle Draught = new(static sheet => sheet.Line("M24 -10H50M30 2H58M22 13H50", Palette.Paper, 6));

    private readonly Animator? animator;

    private PetjumpObstacle(Shape shape, Choreography? moves = null)
    {
        Shape = shape;
        animator = moves is null ? null : new(moves);
    }

    /// <summary>Heard when it moves.</summary>
    private string Sound { get; init; } = "";

    /// <summary>What hurts.</summary>
    public Shape Shape { get; }

    /// <summary>None for bars that carry nothing.</summary>
    public static PetjumpObstacle? Build(PetjumpObstacleType type) => type switch
    {
        PetjumpObstacleType.Fence => BuildFence(),
        PetjumpObstacleType.Swing => BuildBee(),
        PetjumpObstacleType.Canon => BuildCanon(),
        _ => null,
    };

    /// <param name="side">Where a bee begins: 1 is on the right, -1 on the left.</param>
    public void Appear(int side) => animator?.Fire(side > 0 ? RIGHT : LEFT);

    /// <summary>Fences and cannons stand at either end of their bar.</summary>
    /// <param name="side">1 is on the right, -1 on the left.</param>
    public void Face(int side) => Node.LocalScale = new(side, 1, 1);

    public void Shoot() => animator!.Fire(SHOOT);

    public void PlayAnimSFX() => AudioManager.Instance.Play(Sound);

    private static PetjumpObstacle BuildFence()
    {
        var fence = new PetjumpObstacle(new BoxShape(50, 44));
        _ = new Node("Fence", Rect.Centre(0, 0)) { fence, new Node("Picture", Rect.Centre(58, 53).Shift(44, 38)) { Picture("fence", 58), fence.Shape } };
        return fence;
    }

    private static PetjumpObstacle BuildBee()
    {
        var bee = new PetjumpObstacle(new CircleShape(21), BeeMoves) { Sound = "BeeFly" };
        _ = new Node("Swing", Rect.Centre(0, 0).Shift(0, 52 + Thread))
        {
            bee, bee.animator!,
            new Node("Arc", Rect.Centre(168, 80).Shift(0, 30 - Thread)) { new Paper(Arc) },
            new Node("Arm", Rect.Centre(0, 0)) { new Node("Bee", Rect.Centre(80, 80).Shift(0, -Thread)) { Picture("bee", 80), bee.Shape } },
        };
        return bee;
    }

    private static PetjumpObstacle BuildCanon()
    {
        var canon = new PetjumpObstacle(new CircleShape(17), CanonMoves) { Sound = "CanonShoot" };
        _ = new Node("Canon", Rect.Centre(0, 0))
        {
            canon, canon.animator!,
            new Node("Ball", Rect.Centre(39, 39).Shift(0, 51)) { Picture("cannon-ball", 39), canon.Shape, new Node("Draught", Rect.Fill()) { new Paper(Draught) } }.Hidden(),
            new Node("Barrel", Rect.Centre(82, 51).Shift(34, 44)) { Picture("cannon", 82) },
        };
        return canon;
    }

    private static Image Picture(string name, float width) => new("minigames/jump/" + name) { Style = PictureStyle.WithEdge(4.5f, width) };

    /// <summary>To and fro, looking ahead.</summary>
    private static Clip Swing(int side)
    {
        const float Reach = 50, Seconds = 1.5f, Turning = .07f;
        return new Clip()
            .Of("Arm").Turn(0, side * Reach).Turn(Seconds, -side * Reach, EaseFunc.SineEaseInOut).Turn(2 * Seconds, side * Reach, EaseFunc.SineEaseInOut)
            .Of("Bee").ScaleX(0, side).ScaleX(Seconds - Turning, side).ScaleX(Seconds + Turning, -side).ScaleX(2 * Seconds - 2 * Turning, -side).ScaleX(2 * Seconds, side)
            .Cue(nameof(PlayAnimSFX), .15f).Cue(nameof(PlayAnimSFX), Seconds + .15f).Loop();
    }
}
