namespace Wubbix.Pet;

/// <summary>The pet has changed rooms.</summary>
public readonly record struct GameStateChangedSignal(WubbixManager.State From, WubbixManager.State To) : ISignal;
