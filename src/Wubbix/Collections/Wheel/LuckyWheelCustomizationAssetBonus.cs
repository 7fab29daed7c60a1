namespace Wubbix.Collections;

/// <summary>Something to dress the pet with.</summary>
public sealed class LuckyWheelCustomizationAssetBonus(CreateElement asset) : LuckyWheelElementBonus(asset);
