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
            (Width, Height) = SizeOf(value.ToString());
        }
    }

    /// <summary>Wrong pairs that the player may turn; the last one loses the round.</summary>
    public int Moves { get; init; } = 6;

    /// <summary>In cards.</summary>
    public int Width { get; private init; } = 2;
    public int Height { get; private init; } = 4;

    public int Pairs => Width * Height / 2;

    public bool IsPlayable(int pictureCount) => Moves > 0 && Pairs <= pictureCount;

    /// <param name="board">Board_20_4x5 has 4 columns and 5 rows.</param>
    internal static (int Width, int Height) SizeOf(string board)
    {
        if (board.Split('_', 'x') is not [_, _, var columns, var rows] || !int.TryParse(columns, out int width) || !int.TryParse(rows, out int height))
        {
            Log.Error($"Cannot parse board {board}");
            return (4, 4);
        }
        if (width * height % 2 == 0) return (width, height);
        // Or one card would have no twin.
        if (width < height) width *= 2;
        else height *= 2;
        Log.Error($"Odd number of cards on board {board}. Changing to {width}x{height}");
        return (width, height);
    }
}
