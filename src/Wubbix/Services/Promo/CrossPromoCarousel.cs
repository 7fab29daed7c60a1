using Wubbix.Look;

namespace Wubbix.Services;

/// <summary>Our other games, a poster each, to leaf through. Now and then the first one is a film.</summary>
public sealed class CrossPromoCarousel : Component
{
    private const float Width = 494, Height = 758, Apart = 12, MiddleY = 484;
    private const int FrameRate = 60, PlayableVideos = 2;

    private static readonly PaperStyle PosterPaper = new(static sheet => sheet.Cut(Sheet.Round(476, 740, 34), new Cut(Palette.Cream) { Edge = 9 }.Floating(12, .45f)));
    private static readonly PaperStyle[] ButtonPapers = [PaperStyle.ButtonSecondary, PaperStyle.ButtonQuiet, PaperStyle.ButtonPrimary];

    private readonly List<CampaignPanel> campaignPanels = [];
    private Node? content;
    private JellyHill? pet;
    private Paper buttonPaper = null!;
    private Label buttonText = null!;
    private Node previous = null!, next = null!;
    private int current;
    private int? videoCounter;
    private int framerateTarget;
    private bool isLastVideo;
    private Action<CampaignPanel>? closed;

    private static int VideoMode => FirebaseHelper.GetInt("CrossPromoVideoMode", 1);

    /// <summary>None until the common screens are there.</summary>
    public static CrossPromoCarousel? Instance => Stage.Current.Scenes.Get<CrossPromoCarousel>();

    /// <summary>The carousel that was opened last began with a film.</summary>
    public static bool IsLastVideo => Instance is { isLastVideo: true };

    /// <summary>A poster has come into view.</summary>
    public Action<CampaignPanel>? OnCampaignPanelShowing { get; set; }

    /// <summary>The player wants a game.</summary>
    public Action<CampaignPanel>? Selected { get; set; }

    public static Node Build()
    {
        var carousel = new CrossPromoCarousel();
        return new Node("CrossPromoCarousel", Rect.Fill()) { carousel, new ModalPanel(), new TouchArea() }.Hidden();
    }

    /// <param name="closed">Told once, with the poster in view, when the player has closed it.</param>
    public void Show(IReadOnlyList<CrossCampaign> campaigns, Action<CampaignPanel> closed)
    {
        Close();
        this.closed = closed;
        (framerateTarget, Clock.TargetFrameRate) = (Clock.TargetFrameRate, FrameRate);
        var film = TakesVideo() ? CrossPromoCampaigns.Instance.GetVideoCreative(campaigns[0]) : null;
        isLastVideo = film is not null;
        Node.Add(content = BuildContent(campaigns, film));
        Node.Active = true;
        if (film is not null) ShowVideo(film);
        ShowPanel(0);
    }

    public void Close()
    {
        if (content is null) return;
        content.Destroy();
        content = null;
        var last = campaignPanels[current];
        campaignPanels.Clear();
        Node.Active = false;
        Clock.TargetFrameRate = framerateTarget;
        var told = closed;
        closed = null;
        told?.Invoke(last);
    }

    /// <summary>The first time, and then every so often.</summary>
    private bool TakesVideo()
    {
        int every = FirebaseHelper.GetInt("CrossPromoVideoCounterMax", 2);
        if (VideoMode <= 0 || every <= 0) return false;
        bool isDue = (videoCounter ??= every) >= every;
        videoCounter = isDue ? 1 : videoCounter + 1;
        return isDue;
    }

    private void ShowVideo(Creative film)
    {
        var first = campaignPanels[0];
        var playable = VideoMode == PlayableVideos ? CrossPromoCampaigns.TryGetPlayableData(film.Name) : null;
        content!.Add(CrossVideoController.Build(film, first.VideoID, first.ImageID, playable));
    }

    private Node BuildContent(IReadOnlyList<CrossCampaign> campaigns, Creative? film)
    {
        var posters = new Node("CrossPromoContent", Rect.Fill().PivotAt(0, .5f));
        foreach (var campaign in campaigns) posters.Add(BuildPanel(campaign, campaign == campaigns[0] ? film : null));
        var scroll = new ScrollView(posters) { Horizontal = campaigns.Count > 1, Vertical = false };
        (previous, next) = (BuildArrow("MoveLeftButton", 42, "signs/previous", -2), BuildArrow("MoveRightButton", 558, "signs/next", 2));
        var hill = JellyHill.Build(1000, faceDown: 140, faceSize: .8f, "eager");
        pet = hill.Get<JellyHill>();
        var select = PaperButton.Primary("SelectButton", Rect.OnBoard(300, 856, 334, 100), "", () => Selected?.Invoke(campaignPanels[current]));
        buttonPaper = select.Get<Paper>()!;
        buttonText = select.Find("Text")!.Get<Label>()!;
        var pages = new Node("Pages", Rect.Fill())
        {
            new Node("CrossPromoScrollRect", Rect.OnBoard(300, MiddleY, Width, Height))
            {
                scroll, new ScrollSnap { ShouldDistributePages = true, ItemSpacing = Apart, LongestGlide = .3f, PrevButton = previous.Get<Button>(), NextButton = next.Get<Button>(), OnChange = ShowPanel }, posters,
            },
            select, previous, next, PaperButton.Close(Rect.OnBoard(532, 116, 66, 66), Close),
        };
        if (FirebaseHelper.GetInt("CrossPromoNativeAdMode", 0) == 1) pages.Scale = .75f;
        return new("Content", Rect.Fill())
        {
            new Node("Dim", Rect.Fill()) { new RoomDimmer() }, hill, pages,
        };
    }

    private Node BuildPanel(CrossCampaign campaign, Creative? film)
    {
        var poster = CrossPromoCampaigns.Instance.GetInterstitialCreative(campaign);
        campaignPanels.Add(new(campaign, CrossPromoCampaigns.CreateCreativeIdString("i", poster.Name), film is null ? "" : CrossPromoCampaigns.CreateCreativeIdString("v", film.Name)));
        return new($"CrossPromotionCampaignPanel_{campaign}", Rect.Left(Width, Height))
        {
            new Paper(PosterPaper), new Node("CampaignImage", Rect.Centre(476, 740)) { new Image(poster.Picture) { Style = PictureStyle.Plain } },
            BuildFooter(),
        };
    }

    private static Node BuildFooter()
    {
        var footer = new Node("ByVelmoraPanel", Rect.Top(150, 34).Shift(0, 12)) { new Paper(PaperStyle.Toast), new Label("By Velmora", TextStyle.Button with { Size = 15 }) };
        footer.Active = FirebaseHelper.GetInt("CrossPromoFooter", 0) > 0;
        return footer;
    }

    private static Node BuildArrow(string name, float x, string sign, float shift) => new(name, Rect.OnBoard(x, 500, 76, 76))
    {
        new Paper(PaperStyle.RoundButton), new Button { Margin = 10 }, new ButtonSound(),
        new Node("Sign", Rect.Centre(52, 52).Shift(shift, 3)) { new Image(sign) { Style = PictureStyle.Plain } },
    };

    private void ShowPanel(int index)
    {
        current = index;
        var campaign = campaignPanels[index].Campaign;
        previous.Active = index > 0;
        next.Active = index < campaignPanels.Count - 1;
        buttonPaper.Style = ButtonPapers[CrossPromoCampaigns.GetButtonBackgroundIndex(campaign, ButtonPapers.Length)];
        buttonText.Text = CrossPromoCampaigns.GetCampaignButtonText(campaign);
        pet!.Node.Play(Nod);
        OnCampaignPanelShowing?.Invoke(campaignPanels[index]);
    }

    private static readonly Clip Nod = new Clip().Y(.1f, -8, EaseFunc.QuadraticEaseOut).Y(.26f, 5).Y(.4f, 0);
}
