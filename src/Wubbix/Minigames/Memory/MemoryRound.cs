namespace Wubbix.Minigames;

/// <summary>A round of pairs that is being played: the moves that are left of it.</summary>
public sealed class MemoryRound(MemoryRoundData data)
{
    /// <summary>For a video.</summary>
    private const int ExtraMoves = 5;

    public int MovesLeft { get; private set; } = data.Moves;

    public void Moved() => MovesLeft = Math.Max(0, MovesLeft - 1);

    /// <summary>Gives the last move back.</summary>
    public void BonusMove() => MovesLeft++;

    public void AddMoves() => MovesLeft += ExtraMoves;
}
