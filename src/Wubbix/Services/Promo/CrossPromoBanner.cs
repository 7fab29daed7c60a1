/*
 * Runs a strip that advertises one other game at a time, at the edge where AdManager puts its
 * banner. Show takes a list of games and shuffles it when it differs from the last one; Refresh
 * then places the strip and draws the picture for campaignIndex. LoadNext moves that index on, and
 * OnPressBanner opens the link of the game it points to. Show has to come first, since its Init
 * finds the canvas that SetPosition needs.
 */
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
    private Canvas? scaler;
    private Vector2 screenSize;

    /// <summary>None until the common screens are there.</summary>
    public static CrossPromoBanner? Instance => Stage.Current.Scenes.Get<CrossPromoBanner>();

    /// <summary>How the analytics name the picture that is shown.</summary>
    public string CurrentCreativeImageId { get; private set; } = "";

    public static Node Build()
    {
        var banner = new CrossPromoBanner();
        return new Node("CrossPromoBanner", Rect.Bottom(PictureHeight))
        {
            banner, new Button(banner.OnPressBanner) { GivesWay = false }, new Node("Picture", Rect.Centre(PictureWidth, PictureHeight)) { banner.picture },
        }.Hidden();
    }

    public void Init() => scaler ??= Node.GetInParents<Canvas>();

    /// <summary>It has been shown before.</summary>
    public bool IsInitilized() => scaler is not null;

    public bool IsActive() => Node.Active && IsInitilized();

    /// <summary>The same games go on where they were.</summary>
    public void Show(IReadOnlyList<CrossCampaign> campaigns)
    {
        if (campaigns.Count == 0)
        {
            Hide();
            return;
        }
        Init();
        Log.Message("Cross Banner: Show");
        // Both lists are sorted before they are compared, so the same games in another order are
        // not new, and neither the shuffle nor the picture changes.
        bool isNew = !currentCampaigns.Order().SequenceEqual(campaigns.Order());
        if (isNew) currentCampaigns = [.. campaigns.OrderBy(_ => Stage.Random.Next())];
        Node.Active = true;
        Refresh(isNew);
    }

    public void Hide()
    {
        Log.Message("Cross Banner: Hide");
        Node.Active = false;
    }

    public void LoadNext()
    {
        Log.Message("Cross Banner: Load next banner");
        // The index may run past the end here. Refresh wraps it: with 3 games, 2 becomes 3 and
        // then 0.
        campaignIndex++;
        Refresh(updateImage: true);
    }

    public void Refresh(bool updateImage)
    {
        // This has to stand before SetPosition and the modulo, because before the first Show there
        // is neither a canvas nor a count to divide by.
        if (currentCampaigns.Count == 0)
        {
            Log.Error("Trying to show with no campaigns");
            Hide();
            return;
        }
        SetPosition();
        if (!updateImage) return;
        campaignIndex %= currentCampaigns.Count;
        ShowBannerImage(currentCampaigns[campaignIndex]);
    }

    public void ShowBannerImage(CrossCampaign campaign)
    {
        if (CrossPromoCampaigns.Instance.GetBannerCreative(campaign) is not { } creative)
        {
            Log.Error($"Trying to load banner for campaign: {campaign} but it is missing");
            return;
        }
        CurrentCreativeImageId = CrossPromoCampaigns.CreateCreativeIdString("b", creative.Name);
        // A web link returns false here and reports no impression. The result is ignored, since
        // the picture is shown either way.
        CrossPromoCampaigns.RegisterCrossAdAppsflyerAction(CrossPromoCampaigns.Instance.GetLink(campaign), CrossAdAction.Impression, CurrentCreativeImageId, "", CrossPromoCampaigns.BannerCampaignSuffix);
        picture.Name = creative.Picture;
        Log.Message($"Banner Showing: {campaign}");
    }

    public void SetPosition()
    {
        var screen = Stage.Screen;
        screenSize = screen.Size;
        bool isAtTop = AdManager.GetBannerPosition() == BannerPosition.Top;
        float unit = scaler!.UnitsPerPixel, edge = isAtTop ? 1 : 0;
        float height = (AdManager.BannerHeight - AdManager.Helper.GetBannerHeightMargin()) * unit;
        // The way from the chosen edge to the safe area, negative at the top so that the strip
        // moves down. On a screen 2000 high with a safe area from 60 to 1920, it is -80 at the top
        // and 60 at the bottom.
        float inset = isAtTop ? screen.SafeArea.Y + screen.SafeArea.Height - screen.Height : screen.SafeArea.Y;
        var rect = Node.Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, edge), new(1, edge), new(.5f, edge));
        (rect.Position, rect.SizeDelta) = (new(0, inset * unit), new(0, height));
        // The picture keeps its proportions: in a strip 47 high it is halved, to 1200 wide.
        picture.Node.Scale = height / PictureHeight;
    }

    public void OnPressBanner()
    {
        CrossPromoCampaigns.Instance.OpenCrossLink(currentCampaigns[campaignIndex], CrossPromoCampaigns.BannerCampaignSuffix, "", CurrentCreativeImageId);
        Log.Message("Cross Banner: Pressed");
    }

    /// <summary>The window may change its size at any time.</summary>
    public void Update()
    {
        if (Stage.Screen.Size != screenSize) SetPosition();
    }
}
