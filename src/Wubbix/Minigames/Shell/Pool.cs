namespace Wubbix.Minigames;

/// <summary>Pieces that come and go, used again. One that is taken back is hidden, and all that moved it ends.</summary>
/// <param name="build">Makes one more when all are in use; it is added to the parent.</param>
public sealed class Pool<T>(Node parent, Func<T> build) where T : Component
{
    private readonly List<T> all = [];

    /// <summary>Every piece ever made; those in use are active.</summary>
    public IReadOnlyList<T> All => all;

    /// <summary>Shows a piece, in front of the others.</summary>
    public T Take()
    {
        var piece = all.Find(static piece => !piece.Node.Active) ?? Add();
        if (piece.Node.Parent != parent) piece.Node.MoveTo(parent, keepWorldPlace: false);
        piece.Node.BringToFront();
        piece.Node.Active = true;
        return piece;
    }

    public void PutBack(T piece)
    {
        EndTweens(piece.Node);
        piece.Node.Active = false;
    }

    public void PutBackAll()
    {
        foreach (var piece in all) PutBack(piece);
    }

    private T Add()
    {
        var piece = build();
        piece.Node.Active = false;
        parent.Add(piece.Node);
        all.Add(piece);
        return piece;
    }

    private static void EndTweens(Node node)
    {
        Tween.CancelAll(node);
        foreach (var child in node.Children) EndTweens(child);
    }
}
