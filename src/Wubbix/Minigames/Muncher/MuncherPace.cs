namespace Wubbix.Minigames;

/// <summary>How hard the game is after some rounds.</summary>
/// <param name="Round">From 0.</param>
/// <param name="MinInterval">Seconds in which nothing follows an item.</param>
/// <param name="MaxInterval">Seconds after which the next item comes for certain.</param>
/// <param name="BombProb">Chance that an item is a bomb.</param>
/// <param name="TwoProb">Chance that a second item comes at the same time.</param>
public readonly record struct MuncherPace(int Round, float MinInterval, float MaxInterval, float BombProb, float TwoProb)
{
    public static MuncherPace Of(int round) => new(
        round,
        .7f - .3f * Math.Min(round / 9f, 1),
        1.2f - .8f * Math.Min(round / 14f, 1),
        round == 0 ? 0 : Easings.Apply(.2f, .8f, round - 1, 20, EaseFunc.SineEaseIn),
        Easings.Apply(.2f, .7f, round - 1, 14, EaseFunc.SineEaseIn));

    /// <summary>How many kinds the player has met so far.</summary>
    public int Foods => 2 * Round + 2;
    public int Bombs => Math.Max(Round - 1, 1);

    /// <summary>What the round pays once it is over.</summary>
    public int Coins => 10 + 5 * (Round / 2);
}
