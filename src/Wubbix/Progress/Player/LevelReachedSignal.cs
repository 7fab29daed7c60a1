namespace Wubbix.Progress;

/// <summary>The player stands on the next milestone.</summary>
/// <param name="Level">Its index.</param>
public readonly record struct LevelReachedSignal(int Level) : ISignal;
