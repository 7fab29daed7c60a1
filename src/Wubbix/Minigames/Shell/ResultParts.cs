/*
 * Builds the nodes a result screen is put together from: points under a heading, and a reward
 * paper with a coin. The number's label and the ScoreElement are handed in, so the caller can keep
 * hold of them and change the amounts later.
 */
namespace Wubbix.Minigames;

/// <summary>What every game's result is told with.</summary>
internal static class ResultParts
{
    private static readonly PaperStyle RewardPaper = PaperStyle.Tile(Palette.CoinTint, new(0xFFFFEFC4), 30, middle: 0);

    public static Label Number() => new("0", new TextStyle(46) { Weight = 150 });

    public static Node Points(Rect place, Label number) => new("ScoreContainer", place)
    {
        new Node("Word", Rect.Top(20)) { new Label("Points", new TextStyle(14.5f) { Weight = 135, Color = Palette.Plum }) },
        new Node("ScoreNumber", Rect.Bottom(64)) { number },
    };

    public static Node Reward(Rect place, Node coinIcon, ScoreElement coins, float shift) => new("Reward", place)
    {
        new Paper(RewardPaper), coinIcon, coins.Build(Rect.Centre(220, 60).Shift(shift, 0), new(38) { Weight = 150 }),
    };
}
