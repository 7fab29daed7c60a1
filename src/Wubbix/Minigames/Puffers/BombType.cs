namespace Wubbix.Minigames;

/// <summary>What a ball of the jar does when it is tapped.</summary>
public enum BombType
{
    /// <summary>A plain puffer: it only pops in a chain.</summary>
    NONE = 0,

    /// <summary>Pops whatever it touches.</summary>
    AREA = 1,

    /// <summary>Pops all puffers of its colour.</summary>
    COLOR = 2,

    /// <summary>Pops all that lies on its line.</summary>
    TORPEDO = 3,

    /// <summary>Pops the whole jar.</summary>
    NUKE = 4,
}
