using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The display of three of a kind: besides what all games show, the time that is left.</summary>
public sealed class SortingProgressPanel : MinigamePanelBase
{
    private static readonly SKColor TimeGained = new(0xFF55EC81);

    private readonly FlyingImageEngine flyingImages = new();

    public RoundClock RoundTime { get; } = new();

    public Node Build() => Build("SortingProgressPanel", Rect.OnBoard(300, 516, 236, 104), RoundTime.Build(), flyingImages.Build());

    /// <param name="round">The round's number for the player.</param>
    public void Show(int round)
    {
        ShowRound(round);
        RoundTime.ResetTime();
    }

    /// <summary>What was on an eaten tile flies to where it counts.</summary>
    public void AddBonus(PickableItem tile, int value, Action onComplete)
    {
        if (tile.Bonus == PickableItem.BonusT.COIN) flyingImages.MoveWithAnimation("marks/coin", $"+{value}", Palette.Paper, tile.Node, CoinIcon, .5f, onComplete);
        else flyingImages.MoveWithAnimation("minigames/clock", $"+{value} s", TimeGained, tile.Node, RoundTime.TimerIcon, .56f, onComplete);
    }
}
