/*
 * Builds a jar from layers of pictures with the painted slime between them, and moves it by named
 * triggers. CreateCanister is the way to get one: it looks up the kind, puts the layers under the
 * parent and starts without a label. Texture and Label then fill the jar, and Play fires a
 * movement in the animator, whose clips reach the lid by the name of its node.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A jar with a slime in it, and a label if the slime has a name.</summary>
public sealed class Canister : Component
{
    /// <summary>The names are those of the movements.</summary>
    public enum AnimType
    {
        /// <summary>
        /// Play fires the member's name as the trigger, and Moves registers its clips under the
        /// same names. Callers that pass a trigger as text depend on these names as well.
        /// </summary>
        Idle = 0,
        Fall = 1,
        LidFall = 2,
        ScaleSlow = 3,
        LidFlyOff = 4,
        PopAndBurst = 5,
    }

    /// <summary>Of its drawing; give the node a scale for another size.</summary>
    public const float Width = 220, Height = 230;

    /// <summary>
    /// How far the lid rises before it drops away.
    /// </summary>
    private const float LidSeat = 150;

    /// <summary>
    /// Shared by all jars. In PopAndBurst the jar is squeezed until .12 and stretched until .24,
    /// the moment at which LidOff lets the lid go.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .On(nameof(AnimType.Fall), new Clip().Y(0, 700).Y(.3f, 0, EaseFunc.QuadraticEaseIn).ScaleY(.3f, 1).ScaleY(.38f, .86f).ScaleX(.3f, 1).ScaleX(.38f, 1.12f).Scale(.6f, 1, EaseFunc.BackEaseOut))
        .On(nameof(AnimType.LidFall), new Clip().Of("Lid").Y(0, 420).Y(.26f, 0, EaseFunc.QuadraticEaseIn).Turn(0, 24).Turn(.26f, 0).Of("").ScaleY(.26f, 1).ScaleY(.33f, .94f).ScaleY(.5f, 1))
        .On(nameof(AnimType.ScaleSlow), new Clip().Scale(1.2f, 1.06f).Scale(2.4f, 1).Loop())
        .On(nameof(AnimType.LidFlyOff), LidOff(0))
        .On(nameof(AnimType.PopAndBurst), LidOff(.24f)
            .Of("").ScaleX(0, 1).ScaleX(.12f, 1.08f).ScaleY(0, 1).ScaleY(.12f, .92f).ScaleX(.24f, .96f).ScaleY(.24f, 1.06f).Scale(.44f, 1, EaseFunc.BackEaseOut));

    private readonly Animator animator = new(Moves);
    private readonly Label slimeLabel = new(new TextStyle(16) { Weight = 145, SmallestSize = 5, ColorSpans = false });
    private readonly SlimeInJar slimeImage;
    private readonly Node labelBackground;

    private Canister(string id, string picture)
    {
        CanisterID = id;
        slimeImage = new(picture);
        labelBackground = new("LabelBackground", Rect.Centre(120, 46).Shift(0, -53)) { new Paper(LabelPaper), new Node("SlimeLabel", Rect.Fill(8, 0, 8, 4)) { slimeLabel } };
    }

    /// <summary>
    /// Cut to the size of its sheet, so it fits each width that Label gives the plate.
    /// </summary>
    private static readonly PaperStyle LabelPaper = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 12), new Cut(Palette.Cream, Palette.Sand) { Edge = 4, Thickness = 4, ShadowOpacity = .26f }));

    /// <summary>The kind of jar that was asked for.</summary>
    public string CanisterID { get; }

    /// <summary>
    /// Null leaves the jar empty. The picture is painted beside the frames, and drawing waits for
    /// it if it is not ready.
    /// </summary>
    public SKImage? Texture { set => slimeImage.Picture = value; }

    public string Label
    {
        set
        {
            // The text comes first, because the plate is measured by it. Ink 40 wide would give 72
            // and is raised to 92, 100 gives 132, and 200 is held at 150.
            slimeLabel.Text = value;
            labelBackground.Active = value.Length > 0;
            if (labelBackground.Active) labelBackground.Rect!.SizeDelta = new(Math.Clamp(slimeLabel.Arranged().Ink.Width + 32, 92, 150), 46);
        }
    }

    /// <summary>The usual jar for an unknown kind.</summary>
    public static Canister CreateCanister(string canisterID, Node parent)
    {
        var catalogue = CreateData.Instance;
        if (catalogue.GetCanisterById(canisterID) is not { } element)
        {
            Log.Error("Unknown/Empty Slime Canister ID: " + canisterID);
            // The usual jar must be in the catalogue, or the next use of the element throws.
            element = catalogue.GetCanisterById(CreateElementCanister.DEFAULT_CANISTER)!;
        }
        // The jar keeps the ID that was asked for, even if it is unknown. CanisterHolder compares
        // by it, and so does not build the jar anew each time.
        var jar = new Canister(canisterID, element.ButtonImage!);
        parent.Add(new Node("Canister", Rect.Centre(Width, Height))
        {
            jar, jar.animator,
            Layer("Glass", element.ButtonImage + "-glass", PictureStyle.WithEdge(5, Height)),
            new Node("SlimeImage", Rect.Fill()) { jar.slimeImage },
            Layer("Shine", element.ButtonImage + "-shine", PictureStyle.Plain),
            Layer("Lid", element.ButtonImage + "-lid", PictureStyle.WithEdge(5, Height)),
            jar.labelBackground,
        });
        jar.Label = "";
        return jar;
    }

    public void Play(string trigger) => animator.Fire(trigger);

    public void Play(AnimType type) => Play(type.ToString());

    /// <summary>
    /// The lid leaves at the given time, is highest .3 later and has fallen out below by 1 later,
    /// drifting sideways and turning all the while. With .24 these times are .24, .54 and 1.24.
    /// </summary>
    private static Clip LidOff(float at) => new Clip().Of("Lid")
        .Y(at, 0).Y(at + .3f, LidSeat, EaseFunc.QuadraticEaseOut).Y(at + 1, -1400, EaseFunc.QuadraticEaseIn)
        .X(at, 0).X(at + 1, 330, EaseFunc.Linear).Turn(at, 0).Turn(at + .3f, -18).Turn(at + 1, -150);

    private static Node Layer(string name, string picture, PictureStyle style) => new(name, Rect.Fill()) { new Image(picture) { Style = style } };
}
