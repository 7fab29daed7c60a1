namespace Wubbix.Minigames;

/// <summary>The rounds of the jump game. The first one teaches; past the last one, that one repeats.</summary>
public sealed record PetjumpLevelSet
{
    /// <summary>By turns, one a round.</summary>
    public PetjumpColorTheme[] ColorThemes { get; init; } = [new()];

    public PetjumpRoundData[] Rounds { get; init; } = [new() { BarCount = 4, Speed = 4, Range = .5f }];

    public bool IsPlayable => ColorThemes.Length > 0 && Rounds.Length > 0 && Array.TrueForAll(Rounds, static round => round.IsPlayable);

    /// <param name="index">From 0.</param>
    public PetjumpRoundData Round(int index) => Rounds[Math.Clamp(index, 0, Rounds.Length - 1)];

    /// <param name="index">From 0.</param>
    public PetjumpColorTheme Theme(int index) => ColorThemes[index % ColorThemes.Length];
}
