namespace Wubbix.Minigames;

/// <summary>One round of the cake, as its designer writes it.</summary>
public sealed record ZazereRoundData
{
    /// <summary>Of the cake, in degrees a second; the sign tells the direction.</summary>
    public float Speed { get; init; } = 70;

    /// <summary>Candles to place.</summary>
    public int Goal { get; init; } = 5;

    /// <summary>Candles that are there already.</summary>
    public int StartNeedles { get; init; }

    /// <summary>0..1, for each candle that has been placed.</summary>
    public float ChangeDirectionProb { get; init; }

    /// <summary>Numbers in the set's list of needles, used by turns.</summary>
    public int[] StartNeedleTypes { get; init; } = [0];
    public int[] GoalNeedleTypes { get; init; } = [0];

    /// <summary>The type of a candle that is there already, counted from 0.</summary>
    public int GetStartNeedlePrefab(int index) => StartNeedleTypes[index % StartNeedleTypes.Length];

    /// <summary>The type of a candle to place, counted from 0.</summary>
    public int GetGoalNeedlePrefab(int index) => GoalNeedleTypes[index % GoalNeedleTypes.Length];

    public bool IsPlayable(int needleCount) =>
        Goal > 0 && StartNeedles >= 0 && IsKnown(StartNeedleTypes, needleCount) && IsKnown(GoalNeedleTypes, needleCount);

    private static bool IsKnown(int[] types, int count) => types.Length > 0 && Array.TrueForAll(types, type => type >= 0 && type < count);
}
