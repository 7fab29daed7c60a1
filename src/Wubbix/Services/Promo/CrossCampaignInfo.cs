namespace Wubbix.Services;

/// <summary>Under which names a game is known outside.</summary>
public readonly record struct CrossCampaignInfo(string PackageName, string ShortCode);
