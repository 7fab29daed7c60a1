namespace Wubbix.Minigames;

/// <summary>One tower, as its designer writes it.</summary>
public sealed record PetjumpRoundData
{
    /// <summary>As many as fit under the display.</summary>
    private const int MostBars = 6;

    /// <summary>With the first and the last one, which never carry an obstacle.</summary>
    public int BarCount { get; init; } = 6;

    /// <summary>At 1 a bar takes 20 seconds across the whole tower.</summary>
    public float Speed { get; init; } = 1;
    public float SpeedVariance { get; init; }

    /// <summary>How far a bar's end gets, of the way to the edge.</summary>
    public float Range { get; init; } = 1;
    public float RangeVariance { get; init; }

    /// <summary>Bars with an obstacle, as a share of all.</summary>
    public float ObstacleProb { get; init; }

    public PetjumpObstacleType ObstacleTypes { get; init; }

    public bool IsPlayable => BarCount is >= 2 and <= MostBars && Speed > SpeedVariance && SpeedVariance >= 0 && Range > 0 && RangeVariance >= 0;

    /// <summary>Tells the designer of obstacles that nobody will meet.</summary>
    public void Validate()
    {
        if (ObstacleProb > 0 && ObstacleTypes == PetjumpObstacleType.None) Log.Error("Petjumnp round contains obstacleprob without obstacle types.");
    }

    /// <summary>What the bars between the first and the last one carry, in any order.</summary>
    public PetjumpObstacleType[] DealObstacles()
    {
        PetjumpObstacleType[] types = [.. Enum.GetValues<PetjumpObstacleType>().Where(type => type != PetjumpObstacleType.None && ObstacleTypes.HasFlag(type))];
        int count = types.Length > 0 ? (int)MathF.Ceiling(ObstacleProb * BarCount) : 0;
        var dealt = new PetjumpObstacleType[BarCount - 2];
        for (int i = 0; i < Math.Min(count, dealt.Length); i++) dealt[i] = types[i % types.Length];
        GameUtils.Shuffle(dealt);
        return dealt;
    }
}
