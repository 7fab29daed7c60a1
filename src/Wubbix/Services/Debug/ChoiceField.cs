/*
 * A drop-down for any enum: a button with the chosen value and a hidden list with a line for each
 * value. Build lays out the parts and must run before the field is used. Each tap on a line goes
 * through Choose, which sets Value and closes the list; nobody is told, so users read Value when
 * they need it.
 */
namespace Wubbix.Services;

/// <summary>Shows the chosen value; a tap lists all of them.</summary>
public sealed class ChoiceField<T>(T first) : Component where T : struct, Enum
{
    private const float LineHeight = 36;

    private static readonly PaperStyle Sheet = PaperStyle.Tile(Palette.Paper, Palette.Paper);

    private readonly Label chosen = new("", TextStyle.Small);
    private readonly Node list = new Node("List", Rect.Bottom(180, LineHeight * Enum.GetValues<T>().Length)) { new Paper(Sheet), new TouchArea() }.Hidden();

    public T Value { get; private set; }

    public Node Build(string name, Rect rect, PaperStyle paper, TextStyle letters)
    {
        chosen.Style = letters;
        var values = Enum.GetValues<T>();
        // Three values make a list 108 high, as wide as the field.
        list.Rect!.SizeDelta = new(rect.Width, LineHeight * values.Length);
        for (int i = 0; i < values.Length; i++) list.Add(BuildLine(values[i], i, letters));
        // Until this runs, Value is default(T) and not the wanted first value.
        Choose(first);
        return new(name, rect)
        {
            this, new Paper(paper), new Button(() => list.Active = !list.Active), new ButtonSound(),
            new Node("Text", Rect.Fill(8, 0, 26, 4)) { chosen }, BuildArrow(), list,
        };
    }

    /// <summary>
    /// Otherwise a list left open would still be open when the field is shown again.
    /// </summary>
    protected override void OnDisable() => list.Active = false;

    /// <summary>
    /// Lines hang from the top: the third, at 2, is shifted by -72.
    /// </summary>
    private Node BuildLine(T value, int at, TextStyle letters) => new(value.ToString(), Rect.Top(160, LineHeight).Shift(0, -LineHeight * at))
    {
        new Label(value.ToString(), letters), new Button(() => Choose(value)), new ButtonSound(),
    };

    private static Node BuildArrow()
    {
        var arrow = new Node("Arrow", Rect.Right(30, 30).PivotAt(.5f, .5f).Shift(-18, 2)) { new Image("signs/next") { Style = PictureStyle.Plain, Tint = Palette.Plum } };
        arrow.Angle = -90;
        return arrow;
    }

    private void Choose(T value)
    {
        Value = value;
        chosen.Text = value.ToString();
        list.Active = false;
    }
}
