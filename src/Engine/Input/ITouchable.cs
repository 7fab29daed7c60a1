using System.Numerics;

namespace Engine;

/// <summary>A component that fingers can touch. Whatever lies beneath it, drawn earlier, doesn't feel them.</summary>
public interface ITouchable
{
    /// <param name="point">Seen from the node's place, y up.</param>
    bool Covers(Vector2 point);
}
