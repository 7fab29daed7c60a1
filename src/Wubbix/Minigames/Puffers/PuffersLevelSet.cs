namespace Wubbix.Minigames;

/// <summary>The rounds of the jar. The first one teaches, and is played only until it is understood; the last one repeats.</summary>
public sealed record PuffersLevelSet
{
    public PufferRoundData[] Rounds { get; init; } = [new()];

    /// <summary>Whether all can be played. The log names every faulty round, not only the first.</summary>
    public bool Validate()
    {
        bool[] areSound = [.. Rounds.Select(static (round, i) => round.Validate(i + 1))];
        return areSound.Length > 0 && !areSound.Contains(false);
    }

    /// <param name="index">From 0.</param>
    public PufferRoundData Round(int index) => Rounds[Math.Clamp(index, 0, Rounds.Length - 1)];
}
