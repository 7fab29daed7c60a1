namespace Wubbix.Services;

/// <summary>One page of the carousel.</summary>
/// <param name="VideoID">Empty without a film.</param>
public readonly record struct CampaignPanel(CrossCampaign Campaign, string ImageID, string VideoID);
