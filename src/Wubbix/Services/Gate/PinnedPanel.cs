namespace Wubbix.Services;

/// <summary>A question before the first play: a sheet on the pet's belly. Nothing is dimmed, since there is no room behind yet.</summary>
internal static class PinnedPanel
{
    /// <param name="top">On the drawing board: the middle of the ribbon.</param>
    public static Node Build(string name, string title, float top, float height, PinnedFace face, params Node[] pieces)
    {
        var panel = new Node("Panel", Rect.OnBoard(300, top + height / 2, 508, height)) { new Paper(PaperStyle.Panel) };
        var ribbon = new Node("Ribbon", Rect.OnBoard(300, top, 350, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label(title, TextStyle.Ribbon) } };
        var node = new Node(name, Rect.Fill()) { new PopsUp(panel, [ribbon, .. pieces]), face.Node, panel, ribbon };
        foreach (var piece in pieces) node.Add(piece);
        return node;
    }

    private sealed class PopsUp(Node panel, Node[] pieces) : Component
    {
        protected override void OnEnable() => Motions.Open(panel, pieces);
    }
}
