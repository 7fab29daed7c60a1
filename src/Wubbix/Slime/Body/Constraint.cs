namespace Wubbix.Slime;

/// <summary>Keeps the vertex that owns it at a distance from another one.</summary>
public struct Constraint
{
    /// <summary>The other vertex.</summary>
    public int I;
    public float RestDistance;
    public float Strength;
    public bool IsActive;
}
