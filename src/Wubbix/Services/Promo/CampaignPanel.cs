namespace Wubbix.Services;

/// <summary>One page of the carousel.</summary>
/// <param name="VideoID">Empty without a film.</param>
public sealed record CampaignPanel(Node Root, CrossCampaign Campaign, string ImageID, string VideoID, Button SelectButton, Button CloseButton)
{
    public string Name => Root.Name;
}
