namespace Wubbix.Minigames;

/// <summary>The display of three of a kind: besides what all games show, the time that is left.</summary>
public sealed class SortingProgressPanel : MinigamePanelBase
{
    private readonly Node flyingImages = new("FlyingImages", Rect.Fill());
    private readonly Pool<FlyingBonus> bonuses;

    public SortingProgressPanel() => bonuses = new(flyingImages, FlyingBonus.Build);

    public RoundClock RoundTime { get; } = new();

    public Node Build() => Build("SortingProgressPanel", Rect.OnBoard(300, 516, 236, 104), RoundTime.Build(), flyingImages);

    /// <param name="round">The round's number for the player.</param>
    public void Show(int round)
    {
        ShowRound(round);
        // Whoever left while something flew finds nothing of it.
        bonuses.PutBackAll();
        RoundTime.ResetTime();
    }

    /// <summary>What was on an eaten tile flies to where it counts.</summary>
    public void FlyBonus(PickableItem tile, int value, Action landed)
    {
        var bonus = bonuses.Take();
        bool isCoin = tile.Bonus == PickableItem.BonusT.COIN;
        bonus.Fly(isCoin ? "marks/coin" : "minigames/clock", isCoin ? $"+{value}" : $"+{value} s", tile.Node, isCoin ? CoinIcon : RoundTime.TimerIcon, Land);

        void Land()
        {
            bonuses.PutBack(bonus);
            landed();
        }
    }
}
