namespace Wubbix.Slime;

/// <summary>A sheet of paper that slides up from below, with a ribbon on its upper edge. It spans windows of any width.</summary>
internal sealed class Drawer : Component
{
    private const float Beyond = 120, Corner = 44;

    private static readonly PaperStyle Sheet = new(static sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, Corner), new Cut(Palette.Cream) { Edge = 9, ShadowBlur = 7, Lift = -7, ShadowOpacity = .34f }));

    private static readonly Clip Comes = new Clip().Y(0, -520).Y(.3f, 0, Ease.Appear);
    private static readonly Clip Goes = new Clip().Y(.2f, -620, EaseFunc.QuadraticEaseIn);

    private readonly Label title;
    private readonly Node body, sheet, ribbon;

    /// <param name="name">Of the whole panel.</param>
    /// <param name="height">How much of the sheet is seen.</param>
    /// <param name="content">Places count from the upper edge of the sheet.</param>
    public Drawer(string name, string title, float height, float ribbonWidth, params Node[] content)
    {
        this.title = new Label(title, TextStyle.Ribbon with { Size = 26, SmallestSize = 18 });
        ribbon = new("Ribbon", Rect.Top(ribbonWidth, 66).PivotAt(.5f, .5f)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { this.title } };
        sheet = new("Sheet", Rect.Bottom(height))
        {
            new TouchArea(), new Node("Paper", Rect.Fill(-30, 0, -30, -Beyond)) { new Paper(Sheet) },
        };
        foreach (var piece in content) sheet.Add(piece);
        sheet.Add(ribbon);
        body = new("Body", Rect.Fill()) { sheet };
        _ = new Node(name, Rect.Fill()) { this, body }.Hidden();
    }

    public string Title { set => title.Text = value; }

    public void Add(Node piece) => sheet.Insert(ribbon.Index, piece);

    public void Open() => Node.Active = true;

    public void Close()
    {
        if (!Node.ActiveInScene) return;
        Farewell.Leave(body, Node, Goes);
        Node.Active = false;
    }

    protected override void OnEnable()
    {
        body.Play(Comes);
        ribbon.Play(Motions.SlapOnAfter(.16f));
    }
}
