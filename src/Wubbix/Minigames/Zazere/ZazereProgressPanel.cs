namespace Wubbix.Minigames;

/// <summary>The display of the cake game: besides what all games show, how many candles are in the cake.</summary>
public sealed class ZazereProgressPanel() : MinigamePanelBase("marks/heart")
{
    private readonly InventoryProgressBar zazereProgressBar = new();
    private ZazereRoundData round = new();

    public Node Build() => Build("ZazereProgressPanel", Rect.OnBoard(300, 502, 236, 104),
        zazereProgressBar.Build("ZazereProgressBar", Rect.Top(240, 36).PivotAt(.5f, .5f).Shift(0, -164), "minigames/cake/candle"));

    /// <param name="showIndex">The round's number for the player.</param>
    public void Show(ZazereRoundData round, int showIndex)
    {
        this.round = round;
        ShowRound(showIndex);
        zazereProgressBar.Set(0, round.Goal, anim: false, delay: 0);
    }

    public void SetProgress(int needlesCorrect) => zazereProgressBar.Set(needlesCorrect, round.Goal, anim: true, delay: 0);
}
