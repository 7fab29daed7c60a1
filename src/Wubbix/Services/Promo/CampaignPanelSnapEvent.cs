namespace Wubbix.Services;

/// <summary>A page of the carousel has come into view.</summary>
public delegate void CampaignPanelSnapEvent(CampaignPanel panel);
