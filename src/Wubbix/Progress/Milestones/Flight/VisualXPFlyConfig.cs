namespace Wubbix.Progress;

/// <summary>How many tokens fly for how much progress, and how closely.</summary>
public sealed record VisualXPFlyConfig
{
    /// <summary>In seconds.</summary>
    public float DelayBetweenElementsFly { get; init; } = .09f;

    /// <summary>The most tokens that are kept for later flights.</summary>
    public int MaxFlyingXPPoolSize { get; init; } = 12;

    public FlyingElementSpawnRange[] ElementSpawnRules { get; init; } = [new(3, 0, .1f), new(5, .1f, .25f), new(7, .25f, 1)];

    public int GetElementCount(float progress)
    {
        foreach (var rule in ElementSpawnRules)
            if (progress >= rule.FromProgress && (progress < rule.ToProgress || rule == ElementSpawnRules[^1])) return rule.ElementCount;
        return 1;
    }
}
