using System.Numerics;

namespace Wubbix.Gallery;

/// <summary>One page of the gallery: a long list from top to bottom.</summary>
public sealed class GalleryPage
{
    /// <summary>The tab bar covers the lower end of the list.</summary>
    private const float RoomForTabs = 200;

    private GalleryPage(SlimeGallery.Group group, Func<Node> row)
    {
        List = new FastScroller(row) { MarginMax = RoomForTabs };
        Grid = new Node("SlimeGrid", Rect.Top(0)) { List };
        Scroll = new ScrollView(Grid);
        Node = new("Tab." + group, new Rect { AnchorMin = Vector2.Zero, AnchorMax = Vector2.UnitY, Pivot = new(0, .5f), SizeDelta = new(SlimeGallery.SheetWidth, 0) })
        {
            Look, new Node("Scroll", Rect.Fill()) { Scroll, Grid },
        };
    }

    public Node Node { get; }
    public ScrollView Scroll { get; }

    /// <summary>What is scrolled.</summary>
    public Node Grid { get; }
    public FastScroller List { get; }

    /// <summary>Pages out of view aren't drawn.</summary>
    public Group Look { get; } = new();

    /// <param name="row">Builds a row for the page's records.</param>
    public static GalleryPage Build(SlimeGallery.Group group, Func<Node> row) => new(group, row);
}
