namespace Wubbix.Minigames;

/// <summary>One round of three of a kind, as its designer writes it.</summary>
public sealed record LevelData
{
    /// <summary>Name of the arrangement.</summary>
    public string Design { get; init; } = SortingGameSettings.SimplestDesign;

    public int NumOfTriples { get; init; } = 3;

    /// <summary>In seconds.</summary>
    public float TimeForRound { get; init; } = 30;
}
