using System.Numerics;

namespace Wubbix.Slime;

/// <summary>What the body remembers of one vertex besides its place.</summary>
public struct VectorData
{
    public bool IsPermanentlyFixed;

    /// <summary>Held still for the rest of the frame.</summary>
    public bool IsCurrentlyFixed;

    /// <summary>Part of a sticky bubble: keeps its place until the bubble pops.</summary>
    public bool IsBubble;

    /// <summary>Set on the centre of a sticky bubble only.</summary>
    public int[]? ChildBubbles;

    /// <summary>Local units per frame.</summary>
    public Vector3 Velocity;

    public Constraint[] Constraints;
}
