namespace Wubbix.Slime;

/// <summary>How hard the body guards against triangles that a finger would fold over.</summary>
public enum FlipProtectionLevel
{
    None = 0,
    Low = 50,
    Med = 75,
    High = 100,
}
