using System.Numerics;

namespace Engine;

/// <summary>
/// Catches fingers on the whole rectangle of its node, so that nothing beneath feels them: for panels, bars and the dark
/// behind a popup. Pictures, papers and texts alone let fingers through.
/// </summary>
public class TouchArea : Component, ITouchable
{
    public virtual bool Covers(Vector2 point) => Node.Rect is { } rect && rect.Contains(point);
}
