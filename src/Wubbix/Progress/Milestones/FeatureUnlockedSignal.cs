namespace Wubbix.Progress;

/// <summary>The pet or the games menu has something new.</summary>
public readonly record struct FeatureUnlockedSignal(PimboFeature Feature) : ISignal;
