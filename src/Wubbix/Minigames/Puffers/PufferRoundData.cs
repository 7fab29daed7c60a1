namespace Wubbix.Minigames;

/// <summary>One round of the jar, as its designer writes it.</summary>
public sealed record PufferRoundData
{
    /// <summary>There is room for so many on the display.</summary>
    public const int MostGoals = 3;

    public int Moves { get; init; } = 20;

    /// <summary>How many colours are in the jar; which ones is drawn anew each time.</summary>
    public int TypeCount { get; init; } = 4;

    /// <summary>Puffers to pop: the first number is for the round's first colour, and so on.</summary>
    public int[] Goals { get; init; } = [5, 5];

    /// <summary>0..1: puffers that are wanted arrive locked.</summary>
    public float LockProb { get; init; }

    // Puffers that must pop in one chain to earn a bomb; below 4 there are none of that kind.
    public int CountForAreaBomb { get; init; }
    public int CountForColorBomb { get; init; }
    public int CountForTorpedoBomb { get; init; }
    public int CountForNukeBomb { get; init; }

    public bool IsPlayable(int colours) =>
        Moves > 0 && TypeCount >= 2 && TypeCount <= colours && Goals.Length > 0 && Goals.Length <= Math.Min(TypeCount, MostGoals) && Array.TrueForAll(Goals, static goal => goal > 0);

    public int CountFor(BombType bomb) => bomb switch
    {
        BombType.AREA => CountForAreaBomb,
        BombType.COLOR => CountForColorBomb,
        BombType.TORPEDO => CountForTorpedoBomb,
        BombType.NUKE => CountForNukeBomb,
        _ => 0,
    };
}
