namespace Wubbix.Minigames;

public enum MoleType
{
    Regular = 0,

    /// <summary>Wears a crown and brings more.</summary>
    Special = 1,

    /// <summary>Has a fuse, and costs coins.</summary>
    Kaboom = 2,
}
