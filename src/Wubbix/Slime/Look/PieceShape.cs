namespace Wubbix.Slime;

/// <summary>Small things that can float in a slime.</summary>
public enum PieceShape
{
    Bubble,
    Flake,
    Sprinkle,
    Bead,
    Heart,
    Star,
}
