/*
 * Builds the help pills, hidden, under one board node, together with a choreography that has a
 * trigger for each of them. A name in the table serves twice, as the node's name and as the
 * trigger, so firing it on the Animator shows the pill of that name and lets it pop up.
 */
namespace Wubbix.App;

/// <summary>One sentence of help above the pet; which one, the trigger tells.</summary>
internal sealed class HelpTip
{
    private static readonly (string Name, string Text)[] Tips =
    [
        ("TouchTip", "Touch the slime!"),
        ("StrokeTip", "Pet me gently"),
        ("StirTip", "Stir round and round"),
        ("SwipeTip", "Swipe with your finger"),
    ];

    /// <summary>
    /// Has to stay below the table: static fields are initialised in the order of the text, and
    /// TellAll loops over Tips, which would still be null up there.
    /// </summary>
    private static readonly Choreography Moves = TellAll();

    public HelpTip()
    {
        Node = new("HelpTipPanel", Rect.OnBoard(Canvas.BoardWidth / 2, 290, 0, 0)) { Animator };
        foreach (var (name, text) in Tips) Node.Add(Paper(name, text));
    }

    public Node Node { get; }
    public Animator Animator { get; } = new(Moves);

    private static Node Paper(string name, string text)
    {
        var label = new Label(text, TextStyle.Speech);
        return new Node(name, Rect.Centre(0, 62))
        {
            new Paper(PaperStyle.Pill), new FitText(label) { Margin = 60 }, label,
        }.Hidden();
    }

    private static Choreography TellAll()
    {
        var moves = new Choreography().On("Hide", new Clip());
        foreach (var (name, _) in Tips)
            moves.On(name, new Clip().Of(name).Show().Scale(0, 1.25f).Scale(.12f, .94f, EaseFunc.CubicEaseOut).Scale(.26f, 1, EaseFunc.BackEaseOut));
        return moves;
    }
}
