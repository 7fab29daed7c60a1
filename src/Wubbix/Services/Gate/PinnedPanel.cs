namespace Wubbix.Services;

/// <summary>A question before the first play: a sheet on the pet's belly. Nothing is dimmed, since there is no room behind yet.</summary>
internal static class PinnedPanel
{
    public static readonly TextStyle Question = new(18.5f) { Weight = 135 };

    /// <summary>What all of these sheets are pinned to.</summary>
    public static Node BuildJelly() => new("Jelly", Rect.Fill()) { new Image("loader/jelly") { Style = PictureStyle.Plain, Covers = true } };

    /// <summary>The way to one of our promises.</summary>
    /// <param name="link">As in <see cref="GateManager.OpenPolicy"/>.</param>
    public static Node BuildLink(string text, float x, float y, int link) => new("Link" + link, Rect.OnBoard(x, y, 188, 48))
    {
        new Paper(PaperStyle.Pill), new Button(() => GateManager.OpenPolicy(link)), new ButtonSound(), new Node("Text", Rect.Fill()) { new Label(text, new TextStyle(15) { Weight = 132, Color = Palette.Plum }) },
    };

    /// <param name="top">On the drawing board: the middle of the ribbon.</param>
    public static Node Build(string name, string title, float top, float height, PinnedFace face, params Node[] pieces)
    {
        var panel = new Node("Panel", Rect.OnBoard(300, top + height / 2, 508, height)) { new Paper(PaperStyle.Panel) };
        var ribbon = new Node("Ribbon", Rect.OnBoard(300, top, 350, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label(title, TextStyle.Ribbon) } };
        var sheet = new Node("Sheet", Rect.Fill()) { panel, ribbon };
        foreach (var piece in pieces) sheet.Add(piece);
        return new(name, Rect.Fill()) { new PopsUp(panel, [ribbon, .. pieces]), face.Node, sheet };
    }

    /// <summary>One question gives way to the next; the pet stays and makes room.</summary>
    public static void Change(Node from, Node to)
    {
        Farewell.Leave(from.Find("Sheet")!, from, PopupFrame.SheetLeaves);
        from.Active = false;
        to.Active = true;
        to.GetBelow<PinnedFace>()!.ComeFrom(from.GetBelow<PinnedFace>()!);
    }

    private sealed class PopsUp(Node panel, Node[] pieces) : Component
    {
        protected override void OnEnable() => Motions.Open(panel, pieces);
    }
}
