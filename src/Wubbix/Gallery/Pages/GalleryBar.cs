/*
 * Builds a row of tabs and moves a highlight along it as the pages scroll. The constructor makes
 * the tabs in page order, and Build puts them into the bar after the highlight, so they are drawn
 * over it. SetHighlightPos turns a scroll position into the place of the disc and the look of
 * every tab. Tapping a tab only calls the given action; the bar itself moves when it is told the
 * new position. Invite lays a nodding double over one tab.
 */
using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>The tab bar of the gallery. A disc slides under the tab whose page is in view, and lifts its icon.</summary>
public sealed class GalleryBar : Component
{
    /// <summary>
    /// Ends is the room at both ends together, 55 on each side. LargeIcon is the scale that makes a
    /// picture of 56 as large as its ground of 72.
    /// </summary>
    private const float Width = 568, Height = 98, Ends = 110, Rise = 40, LargeIcon = 72 / 56f;

    private static readonly PaperStyle Highlight = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Cream) { Edge = 6 }.Floating(8)));
    private static readonly TextStyle Letters = new(13.5f) { Weight = 140 };

    private static readonly Clip Nods = new Clip()
        .Scale(0, 1).Scale(.3f, 1.3f, EaseFunc.BackEaseOut).Turn(.3f, 0).Turn(.42f, 8).Turn(.6f, -8).Turn(.75f, 5).Turn(.9f, 0).Lasting(2).Loop(.3f);

    private sealed record Tab(SlimeGallery.Group Group, Node Node, Node Icon, Group NameLook);

    private readonly Node highlight = new("Highlight", Rect.Left(94, 94).PivotAt(.5f, .5f).Shift(0, Rise)) { new Paper(Highlight) };
    private readonly List<Tab> tabs = [];
    private readonly Action<SlimeGallery.Group> press;
    private readonly float pitch;
    private Node? hint;

    private GalleryBar(SlimeGallery.Group[] groups, Action<SlimeGallery.Group> press)
    {
        this.press = press;
        // Needs two groups or more, as it divides by the gaps between them. Five groups give (568
        // - 110) / 4 = 114.5.
        pitch = (Width - Ends) / (groups.Length - 1);
        // The count of tabs built so far serves as the index: with five groups the centres are at
        // 55, 169.5, 284 and so on.
        foreach (var group in groups) tabs.Add(BuildTab(group, Ends / 2 + pitch * tabs.Count, press));
    }

    /// <param name="groups">In the order of the pages.</param>
    public static GalleryBar Build(SlimeGallery.Group[] groups, Action<SlimeGallery.Group> press)
    {
        var bar = new GalleryBar(groups, press);
        var node = new Node("TabGrid", Rect.Bottom(Width, Height).Shift(0, 20)) { bar, new Paper(PaperStyle.TabBar), new TouchArea(), bar.highlight };
        foreach (var tab in bar.tabs) node.Add(tab.Node);
        bar.SetHighlightPos(0);
        return bar;
    }

    /// <summary>Under the tab whose page is in view, or on the way between two.</summary>
    /// <param name="normalizedPos">0 for the first page, 1 for the last.</param>
    public void SetHighlightPos(float normalizedPos)
    {
        float page = normalizedPos * (tabs.Count - 1);
        highlight.Rect!.Position = new(Ends / 2 + pitch * page, Rise);
        for (int i = 0; i < tabs.Count; i++)
        {
            // 1 for the tab in view, falling to 0 one page away. With five tabs, .375 is page 1.5:
            // tabs 1 and 2 both get .5, and their icons are lifted by 20. A name begins to show
            // only above .75, so two names are never seen together.
            float near = Math.Clamp(1 - MathF.Abs(page - i), 0, 1);
            tabs[i].Icon.Rect!.Position = new(0, Rise * near);
            tabs[i].Icon.Scale = 1 + (LargeIcon - 1) * near;
            tabs[i].NameLook.Opacity = Math.Clamp(4 * near - 3, 0, 1);
        }
    }

    /// <summary>Asks for a look at a page, until the player has been there.</summary>
    public void Invite(SlimeGallery.Group? group)
    {
        // An earlier double may still be there, or may have destroyed itself when it was tapped.
        if (hint is { IsGone: false }) hint.Destroy();
        hint = null;
        // Null matches no tab, so Invite(null) just takes the hint away.
        if (tabs.Find(tab => tab.Group == group) is not { } tab) return;
        // The 0 doesn't matter, because the double follows the tab's position. It isn't added to
        // the list of tabs, so SetHighlightPos leaves it alone and its name has to be hidden here.
        // It gets the same action as the tab, and a tap also removes it.
        var copy = BuildTab(tab.Group, 0, press);
        copy.NameLook.Opacity = 0;
        hint = Duplicator.DuplicateUIObject(tab.Node, copy.Node);
        copy.Icon.Play(Nods);
    }

    private static Tab BuildTab(SlimeGallery.Group group, float x, Action<SlimeGallery.Group> press)
    {
        var (name, picture, ground) = LookOf(group);
        var icon = new Node("Icon", Rect.Centre(72, 72))
        {
            new Node("Ground", Rect.Centre(72, 72)) { new Paper(Disc(ground)) }, new Node("Picture", Rect.Centre(56, 56)) { new Image(picture) },
        };
        var nameLook = new Group();
        return new(group, new("Toggle-" + group, Rect.Left(76, Height).PivotAt(.5f, .5f).Shift(x, 0))
        {
            new Button(() => press(group)) { GivesWay = false, Margin = 6 }, new ButtonSound("TabChange"), icon,
            new Node("Name", Rect.Centre(110, 24).Shift(0, -30)) { nameLook, new Label(name, Letters) },
        }, icon, nameLook);
    }

    private static PaperStyle Disc(SKColor colour) => new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), colour));

    /// <summary>
    /// A group without a line of its own gets the look of the shop.
    /// </summary>
    private static (string Name, string Picture, SKColor Ground) LookOf(SlimeGallery.Group group) => group switch
    {
        SlimeGallery.Group.Fun => ("Fun", "icons/party", new(0xFFFFE0D6)),
        SlimeGallery.Group.User => ("Slimes", "icons/slime-jar", new(0xFFDDF3E4)),
        SlimeGallery.Group.Album => ("Cards", "icons/cards", new(0xFFECDCEC)),
        SlimeGallery.Group.Quest => ("Recipes", "icons/mixing-bowl", new(0xFFFFEDBF)),
        SlimeGallery.Group.Premade => ("Ready", "icons/slime-box", new(0xFFFFDDE5)),
        _ => ("Shop", "icons/shop", new(0xFFFFE0D6)),
    };
}
