using System.Numerics;

namespace Engine;

/// <summary>A component that can keep fingers from its node and all below.</summary>
internal interface ITouchFilter
{
    bool LetsThrough(Vector2 point);
}
