/*
 * Builds the picture inside a speech bubble and loops one movement on it, chosen by need. Data
 * returns a record holding a builder, so each call of that builder makes a fresh node with its own
 * animator. On creation the component passes ContentIndex to the animator, and the transition with
 * that number leads from Idle to the state named after the need.
 */
namespace Wubbix.Pet;

/// <summary>The picture in a speech bubble, which moves in its own way.</summary>
public sealed class SpeechBubbleVarient : Component
{
    private const string CONTENT_INDEX = "ContentIndex";

    private static readonly Choreography Moves = new Choreography()
        // A sore heart beats.
        .State("Sick", new Clip().Scale(.1f, 1.14f).Scale(.24f, 1).Scale(.34f, 1.1f).Scale(.5f, 1).Lasting(1.3f).Loop())
        // Mud runs.
        .State("Dirty", new Clip().ScaleX(.5f, 1.1f).ScaleY(.5f, .88f).ScaleX(1, .93f).ScaleY(1, 1.08f).Scale(1.4f, 1).Loop())
        // Knife and fork tap on the table.
        .State("Hungry", new Clip().Y(.1f, 9).Y(.2f, -3).Y(.32f, 9).Y(.42f, -3).Y(.54f, 0).Lasting(1.5f).Loop())
        .State("Tired", new Clip().Turn(0, 0).Turn(.8f, 10).Turn(2.4f, -10).Turn(3.2f, 0).Loop())
        .State("Bored", new Clip().Turn(0, 0).Turn(.1f, 8).Turn(.22f, -8).Turn(.34f, 8).Turn(.46f, 0).Lasting(1.8f).Loop())
        .Go(ShownFor(SpeechBubbleType.Sick)).Go(ShownFor(SpeechBubbleType.Dirty)).Go(ShownFor(SpeechBubbleType.Hungry))
        .Go(ShownFor(SpeechBubbleType.Tired)).Go(ShownFor(SpeechBubbleType.Bored));

    private readonly Animator animator = new(Moves);

    /// <summary>Tells the movement.</summary>
    public int ContentIndex { get; private init; }

    public static SpeechBubbleData Data(SpeechBubbleType type, string picture, float size, PictureStyle? style = null) => new(type, () =>
    {
        var varient = new SpeechBubbleVarient { ContentIndex = (int)type };
        return new(type.ToString(), Rect.Centre(size, size)) { varient, varient.animator, new Image(picture) { Style = style ?? PictureStyle.Sticker } };
    });

    protected override void OnCreate() => animator.Set(CONTENT_INDEX, ContentIndex);

    /// <summary>
    /// Name and number both come from the enum: Tired gives a transition to "Tired" when
    /// ContentIndex=3. A new need therefore wants a state of exactly its name and a Go in Moves.
    /// </summary>
    private static Transition ShownFor(SpeechBubbleType type) => new(type.ToString()) { From = ["Idle"], When = [$"{CONTENT_INDEX}={(int)type}"] };
}
