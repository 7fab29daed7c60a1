namespace Wubbix.Ads;

/// <summary>What a film pays, where the network decides it. This game's own rewards belong to the occasion.</summary>
public sealed record RewardInfo(string Product, double Amount);
