/*
 * Builds a small card that shows one choice of the player, either as a picture or as three drops
 * of colour, with a check or a cross in the corner. Set fills it in and leaves it active but fully
 * transparent. The Lineup later makes it opaque and fires RIGHT or WRONG.
 */
using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>One part of the player's slime, marked right or wrong.</summary>
internal sealed class ResultChip
{
    public const string RIGHT = "Right", WRONG = "Wrong";

    private const float Size = 72, PictureSize = 62, DropSize = 29;

    private static readonly PaperStyle Good = Card(new(0xFFEAF3CF)), Bad = Card(new(0xFFFFD0C4));
    /// <summary>
    /// Both triggers play the same motion; what tells right from wrong is the paper and the mark,
    /// which Set has chosen before.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().Start("Waiting").On(RIGHT, Motions.SlapOn).On(WRONG, Motions.SlapOn);

    private readonly Paper paper = new(Good);
    private readonly Image picture = new();
    private readonly Image[] drops = [new("colours/swatch"), new("colours/swatch"), new("colours/swatch")];
    private readonly Node right = Mark(RIGHT, "marks/check"), wrong = Mark(WRONG, "marks/wrong");

    public ResultChip(string name)
    {
        Node = new Node(name, Rect.Centre(Size, Size))
        {
            new Group(), new Animator(Moves), paper,
            new Node("Picture", Rect.Centre(PictureSize, PictureSize)) { picture },
            Drop(2, 12, -9), Drop(1, -13, -9), Drop(0, 0, 12), right, wrong,
        };
    }

    public Node Node { get; }

    /// <summary>Unseen until its turn comes.</summary>
    /// <param name="element">What the player has taken.</param>
    public void Set(bool isRight, CreateElement? element)
    {
        (right.Active, wrong.Active) = (isRight, !isRight);
        paper.Style = isRight ? Good : Bad;
        // Only a decoration's colour turns into drops. A body colour fails this cast and is shown
        // as a picture, and a null element shows neither, just the mark.
        var colours = (element as CreateElementDecoColor)?.Colors;
        picture.Node.Active = element is not null && colours is null;
        if (picture.Node.Active) picture.Show(element!);
        for (int i = 0; i < drops.Length; i++)
        {
            drops[i].Node.Active = colours is not null;
            // Reads one colour for each drop, so Colors must hold at least three.
            if (colours is not null) drops[i].Dye = colours[i];
        }
        // Hidden by opacity, while the node itself is active; the Lineup sets it back to 1.
        Node.Get<Group>()!.Opacity = 0;
        Node.Active = true;
    }

    private Node Drop(int place, float x, float y) => new("Color" + place, Rect.Centre(DropSize, DropSize).Shift(x, y)) { drops[place] };

    /// <summary>
    /// The mark sticks out over the corner: its centre is 28 to the side and it is 36 wide, so it
    /// reaches 46, while the card ends at 36.
    /// </summary>
    private static Node Mark(string name, string picture) => new(name, Rect.Centre(36, 36).Shift(28, -30)) { new Image(picture) };

    private static PaperStyle Card(SKColor face) => new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 22), new Cut(face) { Edge = 5, Lift = 4, ShadowOpacity = .26f }));
}
