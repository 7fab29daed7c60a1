namespace Wubbix.Minigames;

/// <summary>The display over the sheep: besides what all games show, the time that is left to answer.</summary>
public sealed class SheepProgressPanel : MinigamePanelBase
{
    public RoundClock RoundTime { get; } = new();

    public Node Build() => Build("SheepProgressPanel", Rect.OnBoard(300, 832, 170, 74), RoundTime.Build());

    /// <param name="round">The round's number for the player.</param>
    public void Show(int round)
    {
        ShowRound(round);
        RoundTime.ResetTime();
    }
}
