namespace Wubbix.Minigames;

/// <summary>The room for the cards, on the drawing board. A wide window has more of it.</summary>
internal sealed class MemoryBoardBounds : ResizerBase
{
    private const float OrigWidth = 536, OrigHeight = 785;

    /// <summary>So few cards needn't fill the board.</summary>
    private const float LargestScale = 1.6f;

    private float width = OrigWidth;

    /// <summary>How large cards can be so that all of a round have their place.</summary>
    public float ScaleFor(MemoryRoundData round) =>
        Math.Min(LargestScale, Math.Min(width / (round.Width * MemoryCard.CardW), OrigHeight / (round.Height * MemoryCard.CardH)));

    public override void Fix()
    {
        width = OrigWidth + Math.Max(0, Node.Rect!.Size.X - Canvas.BoardWidth);
        Log.Message(FormattableString.Invariant($"Board Size: {width}x{OrigHeight}"));
    }
}
