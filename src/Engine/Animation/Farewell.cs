namespace Engine;

/// <summary>
/// The last moments of something that leaves: what it looked like goes through a clip and feels no fingers, while the node
/// itself is hidden already, so that the game can go on.
/// </summary>
public sealed class Farewell : Component, IDrawn
{
    private readonly Keepsake look;
    private readonly Clip clip;
    private readonly bool isInFront;

    private Farewell(Keepsake look, Clip clip, bool isInFront) => (this.look, this.clip, this.isInFront) = (look, clip, isInFront);

    /// <summary>Hides a node and shows how it leaves.</summary>
    public static void Hide(Node node, Clip clip)
    {
        if (node.ActiveInScene) Leave(node, node, clip);
        node.Active = false;
    }

    /// <summary>Shows how a part of a panel leaves that is about to be hidden. The clip moves it as it would move the panel.</summary>
    /// <param name="front">Shows it at its back, for a panel whose own canvas goes as well. It must lie on the screen as that canvas does.</param>
    public static void Leave(Node part, Node panel, Clip clip, Node? front = null)
    {
        if ((front ?? panel.Parent) is not { } parent || Stage.Current.Renderer.Keep(part, panel) is not { } look) return;
        var standIn = new Node(part.Name + " leaving", panel.Rect?.Copy()) { new Farewell(look, clip, front is not null) };
        parent.Insert(front is null ? panel.Index + 1 : 0, standIn);
        (standIn.LocalPosition, standIn.LocalRotation, standIn.LocalScale, standIn.Order) = (panel.LocalPosition, panel.LocalRotation, panel.LocalScale, panel.Order);
    }

    public void Draw(Painter painter) => look.Draw(painter);

    protected override void OnEnable() => Run(Leave());

    /// <summary>Whoever hides the place meanwhile has seen enough of it.</summary>
    protected override void OnDisable() => Node.Destroy();

    protected override void OnDestroy() => look.Dispose();

    private IEnumerator<Wait> Leave()
    {
        if (isInFront)
        {
            // What comes behind it takes long to draw for the first time, and all of that would pass in the second picture.
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
        yield return Node.Play(clip);
        Node.Destroy();
    }
}
