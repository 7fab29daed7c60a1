using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>A strip that shows our other games in turn.</summary>
public sealed class CrossPromoBanner : Component, IUpdated
{
    private readonly Image picture = new() { Style = PictureStyle.Plain };
    private List<CrossCampaign> currentCampaigns = [];
    private int campaignIndex;
    private string currentCreativeImageId = "";

    /// <summary>None until the common screens are there.</summary>
    public static CrossPromoBanner? Instance => Stage.Current.Scenes.Get<CrossPromoBanner>();

    public bool IsShown => Node.Active;

    public static Node Build()
    {
        var banner = new CrossPromoBanner();
        return new Node("CrossPromoBanner", Rect.Bottom(94))
        {
            banner, new Colour(Palette.Cream), new Button(banner.OnPressBanner) { GivesWay = false }, new Node("Picture", Rect.Fill()) { banner.picture },
        }.Hidden();
    }

    /// <summary>The same games go on where they were.</summary>
    public void Show(IReadOnlyList<CrossCampaign> campaigns)
    {
        bool isNew = !currentCampaigns.Order().SequenceEqual(campaigns.Order());
        if (isNew) currentCampaigns = [.. campaigns.OrderBy(_ => Stage.Random.Next())];
        Node.Active = true;
        SetPosition();
        if (isNew) ShowBannerImage();
    }

    public void Hide() => Node.Active = false;

    public void LoadNext()
    {
        campaignIndex++;
        ShowBannerImage();
    }

    /// <summary>The window may change its size at any time.</summary>
    public void Update() => SetPosition();

    private void OnPressBanner() => CrossPromoCampaigns.Instance.OpenCrossLink(currentCampaigns[campaignIndex], CrossPromoCampaigns.BannerCampaignSuffix, "", currentCreativeImageId);

    private void ShowBannerImage()
    {
        campaignIndex %= currentCampaigns.Count;
        var campaign = currentCampaigns[campaignIndex];
        var creative = CrossPromoCampaigns.Instance.GetBannerCreative(campaign);
        currentCreativeImageId = CrossPromoCampaigns.CreateCreativeIdString("b", creative.Name);
        CrossPromoCampaigns.RegisterCrossAdAppsflyerAction(CrossPromoCampaigns.Instance.GetLink(campaign), CrossAdAction.Impression, currentCreativeImageId, "", CrossPromoCampaigns.BannerCampaignSuffix);
        picture.Name = creative.Picture;
    }

    private void SetPosition()
    {
        float edge = AdManager.GetBannerPosition() == BannerPosition.Top ? 1 : 0, height = CorvaneAds.MeasureBanner(Stage.Screen) * Node.GetInParents<Canvas>()!.UnitsPerPixel;
        var rect = Node.Rect!;
        if (rect.Height == height && rect.AnchorMin.Y == edge) return;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, edge), new(1, edge), new(.5f, edge));
        rect.SizeDelta = new(0, height);
    }
}
