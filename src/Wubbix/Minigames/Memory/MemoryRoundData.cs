namespace Wubbix.Minigames;

/// <summary>One round of pairs, as its designer writes it.</summary>
public sealed record MemoryRoundData
{
    private readonly MemoryBoardType board = MemoryBoardType.Board_8_2x4;

    public MemoryBoardType Board
    {
        get => board;
        init
        {
            board = value;
            // Board_20_4x5 has 4 columns and 5 rows.
            if (value.ToString().Split('_', 'x') is [_, _, var columns, var rows]) (Width, Height) = (int.Parse(columns), int.Parse(rows));
        }
    }

    /// <summary>Wrong pairs that the player may turn; the last one loses the round.</summary>
    public int Moves { get; init; } = 6;

    /// <summary>In cards.</summary>
    public int Width { get; private init; } = 2;
    public int Height { get; private init; } = 4;

    public int Pairs => Width * Height / 2;

    public bool IsPlayable(int pictureCount) => Enum.IsDefined(Board) && Moves > 0 && Pairs <= pictureCount;
}
