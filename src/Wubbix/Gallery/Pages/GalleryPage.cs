using System.Numerics;
using Wubbix.Services;

namespace Wubbix.Gallery;

/// <summary>One page of the gallery: a long list from top to bottom.</summary>
public sealed class GalleryPage : Component
{
    /// <summary>The tab bar covers the lower end of the list.</summary>
    private const float RoomForTabs = 285;

    private const float LongestScroll = .25f;

    private GalleryPage(Func<Node> row, float roomBelow)
    {
        List = new FastScroller(row) { MarginMax = RoomForTabs + roomBelow };
        Grid = new Node("SlimeGrid", Rect.Top(0)) { List };
        Scroll = new ScrollView(Grid);
    }

    public ScrollView Scroll { get; }
    public FastScroller List { get; }

    /// <summary>Pages out of view aren't drawn.</summary>
    public Group Look { get; } = new();

    /// <summary>How far the list has been scrolled.</summary>
    public float Top => Grid.Rect!.Position.Y;

    public bool IsAtEnd => Top >= FarthestTop - 1;

    private float FarthestTop => Math.Max(0, Grid.Rect!.Height - Scroll.Node.Rect!.Height);

    private Node Grid { get; }

    /// <param name="row">Builds a row for the page's records.</param>
    /// <param name="inset">Above the page, in its sheet.</param>
    /// <param name="roomBelow">For what lies over the end of the list, besides the tabs.</param>
    public static GalleryPage Build(SlimeGallery.Group group, Func<Node> row, float inset, float roomBelow = 0)
    {
        var page = new GalleryPage(row, roomBelow);
        _ = new Node("Tab." + group, new Rect { AnchorMin = Vector2.Zero, AnchorMax = Vector2.UnitY, Pivot = new(0, .5f), SizeDelta = new(SlimeGallery.SheetWidth, 0) })
        {
            page, page.Look, new Node("Scroll", Rect.Fill(0, inset, 0, 0)) { page.Scroll, page.Grid },
        };
        return page;
    }

    /// <summary>To the beginning of the list; developers go on to its end.</summary>
    public void ScrollToEdge() => ScrollTo(DebugPanel.IsDeveloper && Top <= 0 ? List.Size : 0, immediate: false);

    /// <param name="heading">One of the list.</param>
    public void ScrollTo(Node heading, bool immediate = false) => ScrollTo(-heading.Rect!.Position.Y - List.MarginMin, immediate);

    /// <summary>Brings the record's row into the middle.</summary>
    public void ScrollTo(object record) => ScrollTo(List.GetItemPosition(record) - Scroll.Node.Rect!.Height / 3, immediate: false);

    private void ScrollTo(float top, bool immediate)
    {
        top = Math.Clamp(top, 0, FarthestTop);
        StopRoutines();
        if (immediate || !Node.ActiveInScene) Place(top);
        else Run(Glide(top));
    }

    private IEnumerator<Wait> Glide(float top)
    {
        float start = Top, seconds = Math.Min(LongestScroll, MathF.Abs(top - start) / 1000);
        for (float passed = 0; passed < seconds; passed += Clock.Delta)
        {
            if (Scroll.IsDragged) yield break;
            Place(Easings.Apply(start, top, passed, seconds, EaseFunc.SineEaseInOut));
            yield return Wait.Frame;
        }
        Place(top);
    }

    private void Place(float top)
    {
        Scroll.Stop();
        Grid.Rect!.Position = Grid.Rect.Position with { Y = top };
    }
}
