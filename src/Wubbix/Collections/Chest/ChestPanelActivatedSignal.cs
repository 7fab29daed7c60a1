namespace Wubbix.Collections;

/// <summary>The reward chest opens or closes.</summary>
public readonly record struct ChestPanelActivatedSignal(bool Activated) : ISignal;
