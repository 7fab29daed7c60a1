namespace Wubbix.Ui;

/// <summary>What all popups share: the dimmed room, the pet that looks over a sheet of paper, the ribbon, and how all of it comes and goes.</summary>
public sealed class PopupFrame : Component
{
    public static readonly Clip SheetLeaves = new Clip()
        .Y(.18f, -60, Ease.Leave).Turn(.18f, -3, Ease.Leave).Scale(.18f, .96f, Ease.Leave)
        .Opacity(.08f, 1).Opacity(.18f, 0, EaseFunc.Linear);

    private static readonly Clip DimIn = new Clip().Opacity(0, 0).Opacity(.15f, 1, EaseFunc.Linear);
    private static readonly Clip DimOut = new Clip().Opacity(.15f, 0, EaseFunc.Linear);
    private readonly Node dim = new("Dim", Rect.Fill()) { new RoomDimmer() };
    private readonly Node sheet = new("Sheet", Rect.Fill());
    private readonly Node pet, panel, ribbon;
    private readonly Label title;
    private readonly Node[] pieces;

    private readonly float top;

    private PopupFrame(PopupLook look, Node[] pieces)
    {
        top = look.Top;
        title = new(look.Title, TextStyle.Ribbon with { SmallestSize = 18 });
        if (look.IsFestive) dim.Add(new Node("Beams", look.At(Canvas.BoardWidth / 2, look.Height / 2, 0, 0)) { new Beams() });
        pet = PeekingPet.Build(look.Top + 14, look);
        pet.Active = look.HasPet;
        panel = new("Panel", look.At(Canvas.BoardWidth / 2, look.Height / 2, look.Width, look.Height)) { new Paper(PaperStyle.Panel) };
        ribbon = new("Ribbon", look.At(Canvas.BoardWidth / 2, 0, look.RibbonWidth, 74))
        {
            new Paper(PaperStyle.Ribbon),
            new Node("Title", Rect.Fill(12, 0, 12, 8)) { title },
        };
        ribbon.Active = look.Title.Length > 0;
        this.pieces = pieces;
    }

    public string Title { set => title.Text = value; }

    /// <summary>Of the sheet; its upper edge stays.</summary>
    public float Height
    {
        set
        {
            panel.Rect!.SizeDelta = new(panel.Rect.SizeDelta.X, value);
            panel.Rect.Position = Rect.OnBoard(Canvas.BoardWidth / 2, top + value / 2, 0, 0).Position;
        }
    }

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string PetMood { set => pet.Get<PeekingPet>()!.Mood = value; }

    /// <param name="popup">What opens and closes it.</param>
    /// <param name="pieces">Slapped onto the sheet one after the other, in this order.</param>
    public static Node Build(string name, PopupLook look, Component popup, params Node[] pieces)
    {
        var frame = new PopupFrame(look, pieces);
        frame.sheet.Add(frame.pet);
        frame.sheet.Add(frame.panel);
        frame.sheet.Add(frame.ribbon);
        foreach (var piece in pieces) frame.sheet.Add(piece);
        var node = new Node(name, Rect.Fill()) { popup, frame, new TouchArea(), frame.dim, frame.sheet };
        if (look.IsModal) node.Add(new ModalPanel());
        if (look.ComesByItself) node.Add(new ReadFirst());
        return node;
    }

    /// <summary>Closes the popup; only its look takes a moment to leave.</summary>
    /// <param name="front">Where that is to be seen, if something else covers the popup at once.</param>
    public void Close(Node? front = null)
    {
        Farewell.Leave(sheet, Node, SheetLeaves, front);
        Farewell.Leave(dim, Node, DimOut, front);
        Node.Active = false;
    }

    protected override void OnEnable()
    {
        AudioManager.Instance.Play("PopupOpen");
        dim.Play(DimIn);
        Motions.Open(panel, [ribbon, .. pieces]);
    }
}
