/*
 * Builds the pet's nodes and the clips that the rest of the class fires by name. The position is
 * split in two: the outer node carries BodyY, the height reached on the tower, and playerObject
 * inside it carries Place, the offset from there. Their sum is the place from the foot of the
 * tower. The clips change only "Figure", so squashing and turning never disturb Place or the
 * collider, which belongs to playerObject.
 */
using System.Numerics;

namespace Wubbix.Minigames;

public sealed partial class PetjumpPlayer
{
    private const string IDLE = "Idle", JUMP = "Jump", LAND = "Land", HIT = "Hit", MISS = "Miss", START_FALL = "StartFall";

    /// <summary>The near ground sinks by this share of the way that the pet climbs.</summary>
    private const float Parallax = .2f;

    /// <summary>
    /// Jump ends at .4 and StartFall at 1.2, in step with JumpDuration and FallDuration. Land first
    /// sets the turn to 0, because Hit ends tilted by 12 and StartFall by -200, and Reset fires
    /// Land after a fall.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(IDLE).On(IDLE)
        .On(JUMP, new Clip().Of("Figure").ScaleY(.05f, .84f).ScaleX(.05f, 1.1f).ScaleY(.14f, 1.14f, EaseFunc.QuadraticEaseOut).ScaleX(.14f, .92f).ScaleY(.4f, 1.04f).ScaleX(.4f, .98f))
        .On(LAND, new Clip().Of("Figure").Turn(0, 0).ScaleY(.06f, .8f, EaseFunc.QuadraticEaseOut).ScaleX(.06f, 1.14f).ScaleY(.18f, 1.08f).ScaleX(.18f, .95f).ScaleY(.28f, .97f).ScaleX(.28f, 1.02f).ScaleY(.38f, 1).ScaleX(.38f, 1))
        .On(HIT, new Clip().Of("Figure").ScaleY(.05f, .8f).ScaleX(.05f, 1.12f).Turn(.08f, 20, EaseFunc.QuadraticEaseOut).ScaleY(.16f, 1.04f).ScaleX(.16f, 1).Turn(.3f, 12))
        .On(MISS, new Clip().Of("Figure").X(.05f, -5).X(.12f, 5).X(.19f, -4).X(.26f, 4).X(.33f, 0).ScaleY(.3f, 1.08f).ScaleX(.3f, .95f))
        .On(START_FALL, new Clip().Of("Figure").ScaleY(.2f, 1.1f).ScaleX(.2f, .93f).Turn(.2f, -14).Turn(1.2f, -200, EaseFunc.SineEaseIn));

    /// <summary>Air that rushes past.</summary>
    private static readonly PaperStyle Draught = new(static sheet => sheet.Line("M-78 -50V-16M78 -50V-16M-94 -32V-14M94 -32V-14", Palette.Paper, 8));

    private readonly Animator animator = new(Moves);
    private readonly SmallPet pet = SmallPet.Build("eager");
    private readonly BoxShape playerCollider = new(54, 72) { Offset = new(0, 42) };
    private readonly Node playerObject, jumpVFX, nearGround;

    /// <param name="nearGround">Sinks while the pet climbs.</param>
    public PetjumpPlayer(Node nearGround)
    {
        // The game hangs this node into its own tree; here it is only moved.
        this.nearGround = nearGround;
        jumpVFX = new Node("JumpVFX", Rect.Centre(200, 100)) { new Paper(Draught) }.Hidden();
        playerObject = new("PlayerObject", Rect.Centre(0, 0)) { animator, playerCollider, jumpVFX, new Node("FingerPos", Rect.Centre(0, 0).Shift(56, 58)), new Node("Away", Rect.Centre(0, 0)) { new AwayDuringPopups(), new Node("Figure", Rect.Centre(0, 0)) { pet.Node } } };
    }

    public Node Build() => new("Player", Rect.Centre(0, 0)) { this, playerObject };

    /// <summary>Where the finger points.</summary>
    public Node PlayerObject => playerObject;

    /// <summary>Of the bar that it has reached, from the foot of the tower.</summary>
    private float BodyY
    {
        get => Node.LocalPosition.Y;
        // The x stays 0: movement to the side belongs to Place alone.
        set => Node.LocalPosition = new(0, value, 0);
    }

    /// <summary>From there.</summary>
    private Vector2 Place
    {
        // With BodyY at 160 and Place at (30, 5), the pet is 165 above the foot. Whoever changes
        // BodyY must correct Place if the pet is to stay where it is.
        get => new(playerObject.LocalPosition.X, playerObject.LocalPosition.Y);
        set => playerObject.LocalPosition = new(value, 0);
    }
}
