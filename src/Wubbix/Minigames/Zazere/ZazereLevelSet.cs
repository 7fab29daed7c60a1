namespace Wubbix.Minigames;

/// <summary>The rounds of the cake game. Past the last one, that one repeats.</summary>
public sealed record ZazereLevelSet
{
    /// <summary>Pictures of the candles; a candle's type is its place in this list.</summary>
    public string[] Needles { get; init; } = ["minigames/cake/candle"];

    public ZazereRoundData[] Rounds { get; init; } = [new()];

    public bool IsPlayable => Needles.Length > 0 && Rounds.Length > 0 && Array.TrueForAll(Rounds, round => round.IsPlayable(Needles.Length));

    /// <param name="index">From 0.</param>
    public ZazereRoundData Round(int index) => Rounds[Math.Clamp(index, 0, Rounds.Length - 1)];
}
