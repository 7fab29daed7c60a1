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

    /// <summary>Whether it can be played. The log tells its designer what is wrong.</summary>
    /// <param name="index">Its place among the rounds, from 1.</param>
    public bool Validate(int index)
    {
        bool hasColours = TypeCount >= 2 && TypeCount <= PufferKind.All.Count, hasRoom = Goals.Length <= TypeCount;
        bool hasGoals = Goals.Length is > 0 and <= MostGoals && Array.TrueForAll(Goals, static goal => goal > 0);
        if (!hasColours) Log.Error($"Invalid typeCount for puffer round {index}");
        if (!hasGoals) Log.Error($"Invalid goals for puffer round {index}");
        if (!hasRoom) Log.Error($"More goals than types in round {index}");
        return Moves > 0 && hasColours && hasGoals && hasRoom;
    }

    public int CountFor(BombType bomb) => bomb switch
    {
        BombType.AREA => CountForAreaBomb,
        BombType.COLOR => CountForColorBomb,
        BombType.TORPEDO => CountForTorpedoBomb,
        BombType.NUKE => CountForNukeBomb,
        _ => 0,
    };
}
