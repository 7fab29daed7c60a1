namespace Wubbix.Slime;

/// <summary>How a light spreads. Stored with slimes.</summary>
public enum LightKind
{
    Spot = 0,
    Directional = 1,
    Point = 2,
    Rectangle = 3,
    Disc = 4,
}
