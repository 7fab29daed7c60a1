/*
 * Shows a row of posters to swipe or step through, with a film over the first one when its turn
 * has come. Show builds everything anew: a panel for each game, then the content with arrows and
 * scroller, then the film. ScrollSnap reports each change of page to HandlePanelSnapped, which
 * sets the arrows and crosses and tells OnCampaignPanelShowing. Close destroys the content and
 * gives back the frame rate that Show had raised, so the two belong together.
 */
using SkiaSharp;

namespace Wubbix.Services;

/// <summary>Our other games, a poster each, to leaf through. Now and then the first one is a film.</summary>
public sealed class CrossPromoCarousel : Component
{
    private const float Width = 494, Height = 758, Apart = 12;
    private const int FrameRate = 60, PlayableVideos = 2;

    /// <summary>
    /// The sheet of 476 by 740 and its edge of 9 on each side make up the panel's 494 by 758, so
    /// these sizes have to change together.
    /// </summary>
    private static readonly PaperStyle PosterPaper = new(static sheet => sheet.Cut(Sheet.Round(476, 740, 34), new Cut(Palette.Cream) { Edge = 9 }.Floating(12, .45f)));
    /// <summary>
    /// GetButtonBackgroundIndex counts into this array: its default of 2 gives the primary look,
    /// and a value out of range the first. Another order would change what the remote values mean.
    /// </summary>
    private static readonly (PaperStyle Paper, SKColor Letters)[] ButtonLooks =
        [(PaperStyle.ButtonSecondary, Palette.Ink), (PaperStyle.ButtonQuiet, Palette.Ink), (PaperStyle.ButtonPrimary, TextStyle.Button.Color)];

    private readonly List<CampaignPanel> campaignPanels = [];
    private Node? content;
    private JellyHill? pet;
    private int? videoCounter;
    private int framerateTarget;
    private bool isLastVideo;

    private static int VideoMode => FirebaseHelper.GetInt("CrossPromoVideoMode", 1);

    /// <summary>None until the common screens are there.</summary>
    public static CrossPromoCarousel? Instance => Stage.Current.Scenes.Get<CrossPromoCarousel>();

    /// <summary>The carousel that was opened last began with a film.</summary>
    public static bool IsLastVideo => Instance is { isLastVideo: true };

    public CampaignPanelSnapEvent? OnCampaignPanelShowing { get; set; }

    /// <summary>
    /// Null until the first Show. Each Show makes new arrows, so a reference kept from an earlier
    /// one points to a destroyed button.
    /// </summary>
    public Button MoveLeftButton { get; private set; } = null!;
    public Button MoveRightButton { get; private set; } = null!;

    public static Node Build()
    {
        var carousel = new CrossPromoCarousel();
        return new Node("CrossPromoCarousel", Rect.Fill()) { carousel, new ModalPanel(), new TouchArea() }.Hidden();
    }

    /// <returns>What to do with their buttons is up to whoever shows them.</returns>
    public IReadOnlyList<CampaignPanel> Show(IReadOnlyList<CrossCampaign> campaigns)
    {
        // Has to come before the frame rate is saved: with a carousel still open, 60 would be
        // taken for the rate to restore. The list needs at least one game, because its first panel
        // is shown right away.
        Close();
        (framerateTarget, Clock.TargetFrameRate) = (Clock.TargetFrameRate, FrameRate);
        var film = TakesVideo() ? CrossPromoCampaigns.Instance.GetVideoCreative(campaigns[0]) : null;
        isLastVideo = film is not null;
        foreach (var campaign in campaigns) campaignPanels.Add(BuildPanel(campaign, campaign == campaigns[0] ? film : null));
        Node.Add(content = BuildContent());
        Node.Active = true;
        // Needs the arrows and the pet from BuildContent. It also raises OnCampaignPanelShowing
        // before the caller has the panels, so only a listener set before Show hears of the first
        // one.
        HandlePanelSnapped(0);
        if (film is not null) ShowVideo(film);
        // A copy, since Close empties the list itself.
        return [.. campaignPanels];
    }

    public void Close()
    {
        if (content is null) return;
        this.LogMessage("Closing");
        content.Destroy();
        content = null;
        campaignPanels.Clear();
        // isLastVideo is left as it is, so OpenLink can still tell the format after the carousel
        // has closed.
        Node.Active = false;
        Clock.TargetFrameRate = framerateTarget;
    }

    /// <summary>The first time, and then every so often.</summary>
    private bool TakesVideo()
    {
        int every = FirebaseHelper.GetInt("CrossPromoVideoCounterMax", 2);
        if (VideoMode <= 0 || every <= 0) return false;
        // No counter yet counts as due. With 2 the counter goes 1, 2, 1, 2, so the shows 1, 3 and
        // 5 take a film; with 3 it is 1, 4 and 7. A turn is used up even when the game turns out
        // to have no film.
        bool isDue = (videoCounter ??= every) >= every;
        videoCounter = isDue ? 1 : videoCounter + 1;
        return isDue;
    }

    private void ShowVideo(Creative film)
    {
        var first = campaignPanels[0];
        // Only mode 2 lets the film stop and wait for touches. In other modes null is passed on
        // and it plays through, even if there is playable data for it.
        var playable = VideoMode == PlayableVideos ? CrossPromoCampaigns.TryGetPlayableData(film.Name) : null;
        // The film hangs on the content, so Close removes it along with the posters.
        content!.Add(CrossVideoController.Build(film, first.VideoID, first.ImageID, playable));
    }

    private Node BuildContent()
    {
        var posters = new Node("CrossPromoContent", Rect.Fill().PivotAt(0, .5f));
        foreach (var panel in campaignPanels) posters.Add(panel.Root);
        var scroll = new ScrollView(posters) { Horizontal = campaignPanels.Count > 1, Vertical = false };
        Node left = BuildArrow("MoveLeftButton", 42, "signs/previous", -2), right = BuildArrow("MoveRightButton", 558, "signs/next", 2);
        (MoveLeftButton, MoveRightButton) = (left.Get<Button>()!, right.Get<Button>()!);
        var hill = JellyHill.Build(1000, faceDown: 140, faceSize: .8f, "eager");
        pet = hill.Get<JellyHill>();
        var pages = new Node("Pages", Rect.Fill())
        {
            new Node("CrossPromoScrollRect", Rect.OnBoard(300, 484, Width, Height))
            {
                scroll, new ScrollSnap { ShouldDistributePages = true, ItemSpacing = Apart, LongestGlide = .3f, PrevButton = MoveLeftButton, NextButton = MoveRightButton, OnChange = HandlePanelSnapped }, posters,
            },
            left, right,
        };
        if (FirebaseHelper.GetInt("CrossPromoNativeAdMode", 0) == 1) pages.Scale = .75f;
        return new("Content", Rect.Fill())
        {
            new Node("Dim", Rect.Fill()) { new RoomDimmer() }, hill, pages,
        };
    }

    private CampaignPanel BuildPanel(CrossCampaign campaign, Creative? film)
    {
        this.LogMessage("InitializingCampaignPanel: campaign={0}", campaign);
        // Drawn once and kept, because another call could draw another image and the id given to
        // the panel would no longer fit the poster.
        var poster = CrossPromoCampaigns.Instance.GetInterstitialCreative(campaign);
        var select = BuildSelectButton(campaign);
        // Stays hidden until HandlePanelSnapped reaches this panel.
        var close = PaperButton.Close(Rect.At(new(1, 1), 66, 66).PivotAt(.5f, .5f).Shift(-15, -11), static () => { }).Hidden();
        var root = new Node($"CrossPromotionCampaignPanel_{campaign}", Rect.Left(Width, Height))
        {
            new Paper(PosterPaper), new Node("CampaignImage", Rect.Centre(476, 740)) { new Image(poster.Picture) { Style = PictureStyle.Plain } },
            BuildFooter(), select, close,
        };
        string videoID = film is null ? "" : CrossPromoCampaigns.CreateCreativeIdString("v", film.Name);
        return new(root, campaign, CrossPromoCampaigns.CreateCreativeIdString("i", poster.Name), videoID, select.Get<Button>()!, close.Get<Button>()!);
    }

    private static Node BuildSelectButton(CrossCampaign campaign)
    {
        var (paper, letters) = ButtonLooks[CrossPromoCampaigns.GetButtonBackgroundIndex(campaign, ButtonLooks.Length)];
        return new("SelectButton", Rect.Bottom(334, 100).Shift(0, -43))
        {
            new Paper(paper), new Button(), new ButtonSound(),
            new Node("Text", Rect.Fill(24, 0, 24, 12)) { new Label(CrossPromoCampaigns.GetCampaignButtonText(campaign), TextStyle.Button with { Color = letters, Size = 23 }) },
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

    private void HandlePanelSnapped(int index)
    {
        this.LogMessage("HandlingPanelSnapped: index={0}", index);
        // With 3 panels, index 0 shows only the right arrow, 1 both and 2 only the left. A single
        // panel shows neither.
        MoveLeftButton.Node.Active = index > 0;
        MoveRightButton.Node.Active = index < campaignPanels.Count - 1;
        // The crosses of the neighbours would peek in.
        for (int i = 0; i < campaignPanels.Count; i++) campaignPanels[i].CloseButton.Node.Active = i == index;
        pet!.Node.Play(Nod);
        OnCampaignPanelShowing?.Invoke(campaignPanels[index]);
    }

    /// <summary>
    /// Ends at 0, so nods in a row don't move the creature from its place.
    /// </summary>
    private static readonly Clip Nod = new Clip().Y(.1f, -8, EaseFunc.QuadraticEaseOut).Y(.26f, 5).Y(.4f, 0);
}
