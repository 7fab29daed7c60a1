namespace Wubbix.Minigames;

/// <summary>The display of the pairs game: moves can run out.</summary>
public sealed class MemoryProgressPanel() : MinigamePanelBase("icons/moves", lowAt: 3)
{
    private int shownMoves;

    public Node Build() => Build("MemoryProgressPanel", Rect.OnBoard(300, 568, 236, 104));

    /// <param name="showIndex">The round's number for the player.</param>
    public void Show(MemoryRoundData round, int showIndex)
    {
        ShowRound(showIndex);
        SetLives(shownMoves = round.Moves, anim: false);
    }

    public void RefreshMove(int movesLeft)
    {
        if (movesLeft != shownMoves) SetLives(shownMoves = movesLeft, anim: true);
    }
}
