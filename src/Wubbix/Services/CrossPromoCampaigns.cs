namespace Wubbix.Services;

/// <summary>Ways to the other games of this house.</summary>
public sealed partial class CrossPromoCampaigns
{
    public static CrossPromoCampaigns Instance => Stage.Current.One<CrossPromoCampaigns>();

    /// <summary>Empty when there is none.</summary>
    public string GetLink(CrossCampaign campaign) => "";

    public void OpenCrossLink(CrossCampaign campaign, string campaignSuffix, string adGroup = "", string imageId = "", string videoId = "") { }
}
