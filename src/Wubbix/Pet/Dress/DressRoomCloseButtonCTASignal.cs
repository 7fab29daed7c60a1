namespace Wubbix.Pet;

/// <summary>The pet has put something on.</summary>
public readonly record struct DressRoomCloseButtonCTASignal : ISignal;
