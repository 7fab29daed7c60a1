using System.Numerics;
using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>The sheet with its pages.</summary>
public sealed partial class SlimeGallery
{
    public const float SheetWidth = 544;

    /// <summary>On the board. The sheet ends below the screen.</summary>
    private const float SheetTop = 290, BelowScreen = 60;

    private static readonly Group[] Groups = [Group.User, Group.Quest, Group.Premade];

    private static readonly Clip Rises = new Clip().Y(0, -1100).Y(.26f, 14, EaseFunc.CubicEaseOut).Y(.34f, 0);
    private static readonly Clip Sinks = new Clip().Y(.2f, -1150, EaseFunc.QuadraticEaseIn);

    private static readonly PaperStyle SheetPaper = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 38), new Cut(new SKColor(0xFFFFE8CC)) { Edge = 8 }.Floating(4)));

    private readonly Dictionary<Group, GalleryPage> pages;
    private readonly Node sheet = new("SheetWithTabs", Rect.Fill());
    private readonly Node pagesNode = new("GridItems", Rect.Fill().PivotAt(0, .5f));
    private readonly ImprovedScrollSnap pager = new() { ShouldDistributePages = true };
    private readonly GalleryTabs tabs;
    private readonly DeleteQuestion deleteQuestion = DeleteQuestion.Build();
    private readonly GalleryPet pet = GalleryPet.Build();

    private SlimeGallery()
    {
        pages = Groups.ToDictionary(group => group, static group => GalleryPage.Build(group, GallerySlimeRow.Build));
        foreach (var group in Groups) pagesNode.Add(pages[group].Node);
        tabs = GalleryTabs.Build(Groups, OnChangeSelectionTab);
        pager.ReachedDestinationPage = OnSwiped;
    }

    public static Node Build()
    {
        var gallery = new SlimeGallery();
        var place = new Rect
        {
            AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 1), SizeDelta = new(SheetWidth, BelowScreen - SheetTop), Position = new(0, -(SheetTop + BelowScreen) / 2),
        };
        gallery.sheet.Add(new Node("Sheet", place)
        {
            new Paper(SheetPaper), new TouchArea(),
            new Node("TabScroller", Rect.Fill()) { new Mask { Radius = 38 }, new ScrollView(gallery.pagesNode) { Horizontal = true, Vertical = false }, gallery.pager, gallery.pagesNode },
        });
        gallery.sheet.Add(gallery.tabs.Node);
        return new("SlimeSelectPanel", Rect.Fill())
        {
            gallery, gallery.pet.Node, gallery.sheet,
            PaperButton.Close(Rect.At(Vector2.One, 66, 66).PivotAt(.5f, .5f).Shift(-48, -66), gallery.Hide),
            gallery.deleteQuestion.Node,
        };
    }

    private static int PageOf(Group group) => Array.IndexOf(Groups, group);

    protected override void OnEnable() => sheet.Play(Rises);
    protected override void OnCreate() => SlimeGalleryBasic.Instance.Changed += OnSlimesChanged;
    protected override void OnDestroy() => SlimeGalleryBasic.Instance.Changed -= OnSlimesChanged;
}
