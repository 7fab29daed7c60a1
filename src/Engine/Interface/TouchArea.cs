using System.Numerics;

namespace Engine;

/// <summary>
/// Catches fingers on the whole rectangle of its node, so that nothing beneath feels them: for panels, bars and the dark
/// behind a popup. Pictures, papers and texts alone let fingers through.
/// </summary>
public class TouchArea : Component, ITouchable
{
    /// <summary>How far it reaches beyond the rectangle. A finger needs 56 units.</summary>
    public float Margin { get; set; }

    public virtual bool Covers(Vector2 point) => Node.Rect is { } rect && rect.Contains(point, Margin);
}
