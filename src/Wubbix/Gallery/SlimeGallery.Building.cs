/*
 * Builds the gallery's node tree once and afterwards moves its parts with the sideways scroll.
 * Build creates the component, whose constructor joins pages, bar, album index and paper into one
 * sheet and fills the pages of games and of the shop. From then on LateUpdate calls
 * OnTabScrollChange, which works out the place of bar, index and paper from one number, the x
 * position of pagesNode. The index of a group in Groups is also its page number, and paging,
 * highlight and opacity rest on that.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Collections;
using Wubbix.Services;

namespace Wubbix.Gallery;

/// <summary>The sheet with its pages.</summary>
public sealed partial class SlimeGallery
{
    public const float SheetWidth = 544;

    // On the board, from the upper edge; and what lies below the lower one, so that the sheet may move.
    private const float SheetTop = 290, BelowScreen = 120;

    /// <summary>The album's sheet begins lower: its index sticks out above.</summary>
    private const float IndexHeight = 56;

    /// <summary>
    /// GetValues sorts by value, and the values run from 0 without gaps, so the index here equals
    /// both the enum value and the page number.
    /// </summary>
    private static readonly Group[] Groups = Enum.GetValues<Group>();

    /// <summary>
    /// Comes from 1100 below, overshoots its place by 14 at .26 and settles at .34.
    /// </summary>
    private static readonly Clip Rises = new Clip().Y(0, -1100).Y(.26f, 14, EaseFunc.CubicEaseOut).Y(.34f, 0);
    private static readonly Clip Sinks = new Clip().Y(.2f, -1150, EaseFunc.QuadraticEaseIn);

    private static readonly SKColor SheetColour = new(0xFFFFE8CC);

    private static readonly PaperStyle SheetPaper = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 38), new Cut(SheetColour) { Edge = 8 }.Floating(4)));

    /// <summary>
    /// The album's inset makes up for the lowered paper: its mask moves down by IndexHeight while
    /// the pager stays where it was, so that much of the page's top is cut off.
    /// </summary>
    private readonly Dictionary<Group, GalleryPage> pages = Groups.ToDictionary(group => group, static group => group switch
    {
        Group.Album => GalleryPage.Build(group, CardRow.Build, inset: IndexHeight, roomBelow: GachaInfoPanel.AboveScreenEdge / 2),
        Group.Premade => GalleryPage.Build(group, GallerySlimeRow.Build, inset: PremadeButtonsHeight),
        _ => GalleryPage.Build(group, GallerySlimeRow.Build, inset: 0),
    });

    private readonly Node sheet = new("SheetWithTabs", Rect.Fill()), paper, pagerNode;
    private readonly Node pagesNode = new("GridItems", Rect.Fill().PivotAt(0, .5f));
    private readonly ImprovedScrollSnap pager = new() { ShouldDistributePages = true, LongestGlide = .4f };
    private readonly GalleryBar bar;
    private readonly GalleryPet pet = GalleryPet.Build();

    private SlimeGallery()
    {
        // Goes through Groups and not the dictionary, since the order of the children must be the
        // order of the page numbers.
        foreach (var group in Groups) pagesNode.Add(pages[group].Node);
        bar = GalleryBar.Build(Groups, OnChangeSelectionTab);
        pager.ReachedDestinationPage = OnSwiped;
        albumIndex = BuildAlbumIndex();
        questIntro = BuildQuestIntro();
        pages[Group.Quest].Node.Add(questIntro);
        pages[Group.Premade].Node.Add(premadeButtons);
        // The sheet reaches BelowScreen past the lower edge of the screen, so that much is added
        // to keep the strip in view.
        AddCapsules(BelowScreen + GachaInfoPanel.AboveScreenEdge);
        levelUpHeart.Add(new Node("LevelText", Rect.Fill(0, 0, 0, 20)) { newLevel });
        FillFunPage();
        FillStorePage();

        pagerNode = new("TabScroller", Rect.Fill()) { new ScrollView(pagesNode) { Horizontal = true, Vertical = false }, pager, pagesNode };
        var place = new Rect { AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 1), SizeDelta = new(SheetWidth, BelowScreen - SheetTop), Position = PaperPlace(0) };
        paper = new("Sheet", place) { new Paper(SheetPaper), new TouchArea(), new Node("Cut", Rect.Fill()) { new Mask { Radius = 38 }, pagerNode } };
        sheet.Add(albumIndex.Node);
        sheet.Add(paper);
        sheet.Add(bar.Node);
    }

    public static Node Build()
    {
        var gallery = new SlimeGallery();
        return new("SlimeSelectPanel", Rect.Fill())
        {
            gallery, new ResizeBySafeAreaBottom { ResizeBottom = true }, gallery.pet.Node, gallery.sheet, gallery.levelUpHeart,
            PaperButton.Close(Rect.At(Vector2.One, 66, 66).PivotAt(.5f, .5f).Shift(-48, -66), gallery.Hide),
        };
    }

    /// <summary>What opens over the gallery and the counters in the top bar, all hidden.</summary>
    public static Node BuildPopups() => new("GalleryPopups", Rect.Fill())
    {
        AlbumCardZoom.Build().Hidden(), AlbumCardSpecialOffer.Build().Hidden(), AlbumCardSpecialOfferThanks.Build().Hidden(), StageLockedPanel.Build().Hidden(),
        DeleteQuestion.Build().Hidden(), GiftTipPanel.Build().Hidden(), GachaBuyPanel.Build().Hidden(), GachaOpenPanel.Build().Hidden(),
    };

    /// <summary>The cards end behind the strip with the capsules.</summary>
    private void AddCapsules(float height)
    {
        var album = pages[Group.Album].Node;
        album.Add(new Node("Floor", Rect.Bottom(SheetWidth, height)) { new Colour(SheetColour) });
        album.Add(GachaInfoPanel.Build(Rect.Bottom(0, 0).PivotAt(.5f, .5f).Shift(0, height)));
    }

    private static int PageOf(Group group) => Array.IndexOf(Groups, group);

    /// <summary>
    /// Centre of the paper, measured from the middle of the board. The height is the board's less
    /// 170 (120 - 290) and the centre lies 205 lower, so the upper edge is 290 below the board's
    /// top and the lower edge 120 past its bottom.
    /// </summary>
    private static Vector2 PaperPlace(float lowered) => new(0, -(SheetTop + BelowScreen) / 2 - lowered);

    /// <summary>Bar, index and sheet move with the pages.</summary>
    private void OnTabScrollChange()
    {
        // Pages move left as the player goes right, hence the minus. An x of -1088 gives 2, the
        // album at rest; -816 gives 1.5, halfway between slimes and album. The bar gets the same
        // place as a share of the way: 2 of 5 is .4.
        float inView = -pagesNode.Rect!.Position.X / SheetWidth;
        bar.SetHighlightPos(inView / (Groups.Length - 1));
        UpdateTabVisibility(inView);
        // 1 with the album in full view, falling to 0 one page away on either side. At 1.5 it is
        // .5, so the paper sinks by 28.
        float album = Math.Clamp(1 - MathF.Abs(inView - PageOf(Group.Album)), 0, 1), lowered = IndexHeight * album;
        paper.Rect!.Position = PaperPlace(lowered);
        // Moves up within the paper by as much as the paper went down, so the pages keep their
        // height on the board.
        pagerNode.Rect!.Position = new(0, lowered);
        // While the paper sinks by 56 the index climbs by 74, from -346 to -272, so it comes out
        // by 130 against the paper's edge.
        albumIndex.Node.Rect!.Position = new(0, -SheetTop - IndexHeight + 74 * album);
        albumIndex.Node.Active = album > 0;
        if (album > 0) OnAlbumScrollValueChange();
        // Reads the opacity that UpdateTabVisibility has just set, so that call has to come first.
        if (pages[Group.Premade].Look.Opacity > 0) MarkPremadeGroup();
    }

    private void UpdateTabVisibility(float inView)
    {
        // The comparison is strict: at rest on page 2 the neighbours are exactly 1 away and
        // vanish, while at 1.5 pages 1 and 2 both show.
        for (int i = 0; i < Groups.Length; i++) pages[Groups[i]].Look.Opacity = MathF.Abs(inView - i) < 1 ? 1 : 0;
    }

    /// <summary>
    /// Bound to the component's life and not to its being shown, so news from the store also
    /// reaches a closed gallery. OnDestroy must undo it, or the event would hold on to the gallery
    /// and keep calling it.
    /// </summary>
    protected override void OnCreate() => IAPManager.OnStoreUpdate += RefreshStore;

    protected override void OnEnable()
    {
        sheet.Play(Rises);
        AudioManager.Instance.Play("PopupOpen");
    }

    protected override void OnDestroy() => IAPManager.OnStoreUpdate -= RefreshStore;
}
