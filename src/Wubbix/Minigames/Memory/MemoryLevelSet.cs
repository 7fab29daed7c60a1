namespace Wubbix.Minigames;

/// <summary>The rounds of the pairs game. Past the last one, that one repeats.</summary>
public sealed record MemoryLevelSet
{
    /// <summary>Names of the faces on the cards, in assets/art/minigames/memory.</summary>
    public string[] Pictures { get; init; } = ["cat", "dog", "fox", "octopus"];

    public MemoryRoundData[] Rounds { get; init; } = [new()];

    public bool IsPlayable => Rounds.Length > 0 && Array.TrueForAll(Rounds, round => round.IsPlayable(Pictures.Length));

    /// <param name="index">From 0.</param>
    public MemoryRoundData Round(int index) => Rounds[Math.Clamp(index, 0, Rounds.Length - 1)];
}
