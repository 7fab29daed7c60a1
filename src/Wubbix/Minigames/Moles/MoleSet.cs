namespace Wubbix.Minigames;

/// <summary>What the moles bring, as their designer writes it.</summary>
public sealed record MoleSet
{
    /// <summary>By type: regular, special, kaboom. The last one takes coins.</summary>
    public int[] Coins { get; init; } = [5, 15, -10];

    public bool IsPlayable => Coins.Length == Enum.GetValues<MoleType>().Length;
}
