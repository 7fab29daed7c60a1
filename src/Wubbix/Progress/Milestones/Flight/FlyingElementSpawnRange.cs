namespace Wubbix.Progress;

/// <param name="ToProgress">Itself belongs to the next range; the last one has no end.</param>
public readonly record struct FlyingElementSpawnRange(int ElementCount, float FromProgress, float ToProgress);
