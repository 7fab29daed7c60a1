namespace Wubbix.Minigames;

/// <summary>The rounds of the jar. The first one teaches, and is played only until it is understood; the last one repeats.</summary>
public sealed record PuffersLevelSet
{
    public PufferRoundData[] Rounds { get; init; } = [new()];

    public bool IsPlayable => Rounds.Length > 0 && Array.TrueForAll(Rounds, static round => round.IsPlayable(PufferKind.All.Count));

    /// <param name="index">From 0.</param>
    public PufferRoundData Round(int index) => Rounds[Math.Clamp(index, 0, Rounds.Length - 1)];
}
