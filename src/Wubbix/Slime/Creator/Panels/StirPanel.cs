/*
 * Shows a sheet at the bottom with one line on what to stir and a slider for the progress. Open
 * picks the line before it activates the panel, and enabling slides the sheet up; Close slides it
 * down again. The slider is only built here, and its owner moves it through Slider.
 */
namespace Wubbix.Slime;

/// <summary>Tells what to stir, and how far it is.</summary>
internal sealed class StirPanel : Component
{
    private const float Top = 1098, Height = 160;

    private static readonly TextStyle Letters = new(23) { Weight = 150 };
    private static readonly Clip Comes = new Clip().Y(0, -260).Y(.3f, 0, Ease.Appear);

    /// <summary>
    /// All lines lie on the same spot, so no more than one may be active at a time.
    /// </summary>
    private readonly Node titles = new("Titles", Rect.Top(40).Shift(0, -22))
    {
        Title("TextProto", "Stir it around!"), Title("TextColor", "Stir in the color!"), Title("TextChildren", "Stir them in!"),
        Title("TextGuess", "Stir to find out!"),
    };

    private readonly Node sheet;

    public StirPanel()
    {
        Slider = SliderEaser.Build("StirSlider", Rect.Centre(400, 34).Shift(-12, -22));
        sheet = new("Sheet", Rect.OnBoard(300, Top + Height / 2, 540, Height).FromBelow()) { new TouchArea(), new Paper(PaperStyle.Panel), titles, Slider.Node };
        _ = new Node("StirSlimePanel", Rect.Fill()) { this, sheet }.Hidden();
    }

    public SliderEaser Slider { get; }

    /// <param name="title">The only one that is shown.</param>
    public void Open(string title)
    {
        // Compares with the node's name, not with the words shown: "TextColor" brings "Stir in the
        // color!", and an unknown name leaves the sheet without a line.
        foreach (var text in titles.Children) text.Active = text.Name == title;
        Node.Active = true;
    }

    public void Close() => Farewell.Hide(Node, new Clip().Y(.2f, -300, EaseFunc.QuadraticEaseIn));

    protected override void OnEnable() => sheet.Play(Comes);

    private static Node Title(string name, string text) => new(name, Rect.Fill()) { new Label(text, Letters) };
}
