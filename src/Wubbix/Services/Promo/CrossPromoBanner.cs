using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>A strip that shows our other games in turn.</summary>
public sealed class CrossPromoBanner : Component, IUpdated
{
    /// <summary>Strips go on at both sides of the board, for wide windows.</summary>
    private const float PictureWidth = 2400, PictureHeight = 94;

    private readonly Image picture = new() { Style = PictureStyle.Plain };
    private List<CrossCampaign> currentCampaigns = [];
    private int campaignIndex;
    private Vector2 screenSize;
    private string currentCreativeImageId = "";

    /// <summary>None until the common screens are there.</summary>
    public static CrossPromoBanner? Instance => Stage.Current.Scenes.Get<CrossPromoBanner>();

    public bool IsShown => Node.Active;

    public static Node Build()
    {
        var banner = new CrossPromoBanner();
        return new Node("CrossPromoBanner", Rect.Bottom(PictureHeight))
        {
            banner, new Button(banner.OnPressBanner) { GivesWay = false }, new Node("Picture", Rect.Centre(PictureWidth, PictureHeight)) { banner.picture },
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
        SetPosition();
        ShowBannerImage();
    }

    /// <summary>The window may change its size at any time.</summary>
    public void Update()
    {
        if (Stage.Screen.Size != screenSize) SetPosition();
    }

    private void OnPressBanner() => CrossPromoCampaigns.Instance.OpenCrossLink(currentCampaigns[campaignIndex], CrossPromoCampaigns.BannerCampaignSuffix, "", currentCreativeImageId);

    private void ShowBannerImage()
    {
        campaignIndex %= currentCampaigns.Count;
        var campaign = currentCampaigns[campaignIndex];
        var creative = CrossPromoCampaigns.Instance.GetBannerCreative(campaign);
        currentCreativeImageId = CrossPromoCampaigns.CreateCreativeIdString("b", creative.Name);
        CrossPromoCampaigns.RegisterCrossAdAppsflyerAction(CrossPromoCampaigns.Instance.GetLink(campaign), CrossAdAction.Impression, currentCreativeImageId, "", CrossPromoCampaigns.BannerCampaignSuffix);
        picture.Name = creative.Picture;
        Log.Message($"Banner Showing: {campaign}");
    }

    private void SetPosition()
    {
        var screen = Stage.Screen;
        screenSize = screen.Size;
        bool isAtTop = AdManager.GetBannerPosition() == BannerPosition.Top;
        float unit = Node.GetInParents<Canvas>()!.UnitsPerPixel, edge = isAtTop ? 1 : 0;
        float height = (AdManager.BannerHeight - AdManager.Helper.GetBannerHeightMargin()) * unit;
        float inset = isAtTop ? screen.SafeArea.Y + screen.SafeArea.Height - screen.Height : screen.SafeArea.Y;
        var rect = Node.Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, edge), new(1, edge), new(.5f, edge));
        (rect.Position, rect.SizeDelta) = (new(0, inset * unit), new(0, height));
        picture.Node.Scale = height / PictureHeight;
    }
}
