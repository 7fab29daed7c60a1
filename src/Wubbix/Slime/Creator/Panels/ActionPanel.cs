/*
 * Shows one ingredient as a pill with its name and picture, which slides in and out. Write sets
 * the content, and whoever owns the panel fires Enter or Exit on its Animator; until the first
 * Enter it is invisible.
 */
namespace Wubbix.Slime;

/// <summary>Names the ingredient that is being stirred in.</summary>
internal sealed class ActionPanel
{
    private const float Height = 72;

    private static readonly PaperStyle Pill = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, Height / 2), new Cut(Palette.Plum, Palette.DeepPlum) { Edge = 6, Thickness = 7 }.Floating(6)));

    /// <summary>The next one comes from the right while the last leaves to the left.</summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Away", new Clip().Opacity(0, 0))
        .On("Enter", new Clip().Opacity(0, 1).X(0, 700).X(.25f, 0, Ease.Appear))
        .On("Exit", new Clip().X(.25f, -700, EaseFunc.QuadraticEaseIn).Opacity(.2f, 1).Opacity(.25f, 0));

    private readonly Image icon = new();
    private readonly Label text = new(new TextStyle(20) { Weight = 145, Color = Palette.Paper, Align = TextAlign.Left });

    public ActionPanel(string name) => Node = new(name, Rect.Centre(0, Height))
    {
        Animator,
        new Node("Pill", Rect.Centre(0, Height))
        {
            new Paper(Pill), new Row { FitsWidth = true, Padding = new(104, 0, 46, 7), Align = new(0, .5f) },
            new Node("ActionText", Rect.Centre(10, 40)) { text, new FitText(text) },
            new Node("ActionIcon", Rect.Left(108, 108).PivotAt(.5f, .5f).Shift(46, 8)) { icon, new OutsideLayout() },
        },
    };

    public Node Node { get; }
    public Animator Animator { get; } = new(Moves);

    /// <param name="picture">None hides it.</param>
    public void Write(string action, string? picture) => (text.Text, icon.Name) = (action, picture);
}
