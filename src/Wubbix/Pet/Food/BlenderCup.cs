/*
 * Shows the drink being sucked out of a cup at the pet's mouth. BlenderEngine builds the cup
 * hidden, activates and colours it for GOTO_DRINK, and calls StartDrink once the blender has
 * faded. From then on the Drink clip drives Drunk from 0 to 1, and the setter of Drunk lowers the
 * liquid. LateUpdate keeps the cup at the mouth and stops the hearts when nothing is left.
 */
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>The cup with the finished drink. It hangs on the pet's lips by its straw.</summary>
public sealed class BlenderCup : Component, ILateUpdated
{
    private const string Glass = "M-128 -300L-98 -22Q-95 0 -73 0H73Q95 0 98 -22L128 -300Z";
    /// <summary>
    /// The end of the straw is the node's origin, so the glass and its pictures are shifted down by
    /// StrawLength.
    /// </summary>
    private const float Size = 1.3f, StrawLength = 404, Full = 226;

    // The pet sucks while it makes a drinking face: see the clip of that face.
    private static readonly Choreography Moves = new Choreography()
        .Start("Appear", new Clip().Of("CupBody").Y(0, 1300).Y(.2f, 1300).Y(.5f, -24, EaseFunc.QuadraticEaseIn))
        .On("Drink", new Clip()
            .Number<BlenderCup>(nameof(Drunk), 0, 0).Number<BlenderCup>(nameof(Drunk), .34f, 0).Number<BlenderCup>(nameof(Drunk), 2.55f, 1, EaseFunc.Linear)
            .Of("CupBody").Y(.12f, 12).Y(.24f, 0).Turn(.1f, -4).Turn(.24f, 0).Turn(2.55f, 0).Turn(2.65f, 2).Turn(2.75f, -2).Turn(2.85f, 2).Turn(3, 0)
            .Y(3.1f, 0).Y(3.25f, 24, EaseFunc.SineEaseOut).Y(3.7f, -1300, EaseFunc.QuadraticEaseIn))
        .Hold();

    private readonly Animator animator = new(Moves);
    private readonly Liquid drink = new(Glass, 140) { Surface = Full };
    private readonly Particles hearts = new("hearts");

    private BlenderCup() { }

    /// <summary>How much of it is gone, 0 to 1.</summary>
    public float Drunk { get; set => drink.Surface = Full * (1 - (field = value)); }

    public bool IsActive
    {
        get => Node.ActiveInScene;
        set
        {
            Node.Active = value;
            animator.Unfire("Drink");
        }
    }

    public static BlenderCup Build()
    {
        var cup = new BlenderCup();
        var body = new Node("CupBody", Rect.Centre(0, 0))
        {
            Layer("blender/cup-back"),
            new Node("GlassMask", Rect.Centre(0, 0).Shift(0, -StrawLength)) { cup.drink },
            Layer("blender/cup-front"),
        };
        // The node isn't lost: the cup reaches it through its own Node, which BlenderEngine hands
        // to the room.
        _ = new Node("BlenderCup", Rect.OnBoard(300, 710, 0, 0))
        {
            cup, cup.animator, body, new Node("Joy", Rect.Centre(0, 0).Shift(246, 30)) { cup.hearts },
        }.Hidden();
        body.Scale = Size;
        return cup;
    }

    public void SetColor(SKColorF colour) => drink.Colour = colour;

    public void StartDrink()
    {
        animator.Fire("Drink");
        hearts.Play();
    }

    public void LateUpdate()
    {
        if (PetMouth.Instance is { } mouth) Node.Position = mouth.GetSwallowPos();
        if (Drunk >= 1) hearts.Stop();
    }

    protected override void OnCreate() => hearts.Recipe = hearts.Recipe with { Width = 50 };
    /// <summary>
    /// Refills the cup when it is shown again. The last drink left Drunk at 1, at which LateUpdate
    /// would stop the hearts.
    /// </summary>
    protected override void OnEnable() => Drunk = 0;

    /// <summary>Counted from the end of the straw.</summary>
    private static Node Layer(string picture) =>
        new("Layer", Rect.Centre(320, 440).Shift(-5, 205 - StrawLength)) { new Image(picture) { Style = PictureStyle.Plain } };
}
