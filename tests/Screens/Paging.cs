/*
 * Sets up three food cards as pages in a sideways scroll view with snapping, one dot per page, and
 * flicks them with a drag.
 */
namespace Screens;

[Exhibits]
static class Paging
{
    private static readonly string[] Pictures = ["food/apple", "food/cake", "food/pizza"];

    /// <summary>A quick flick to the left, then the second page glides in.</summary>
    public static void Flick(Stand stand)
    {
        // The pivot is at the left edge, so the row of pages is placed from its first page.
        var pages = new Node("Pages", Rect.Fill().PivotAt(0, .5f));
        foreach (string picture in Pictures)
            pages.Add(new Node(picture, Rect.Left(500, 400)) { new Node("Card", Rect.Centre(300, 360)) { new Paper(PaperStyle.FoodCard), new Image(picture) } });
        var dots = new Node("Pagination", Rect.OnBoard(300, 900, 120, 24)) { new ToggleGroup(), new Row { Spacing = 16 } };
        foreach (string picture in Pictures) dots.Add(Dot(picture));
        stand.Canvas.Add(dots);
        stand.Canvas.Add(new Node("View", Rect.OnBoard(300, 650, 500, 400))
        {
            new Mask(), new ScrollView(pages) { Horizontal = true, Vertical = false },
            new ScrollSnap { ShouldDistributePages = true, Pagination = dots }, pages,
        });
        // Gives the pages time to be laid out before the finger comes down.
        stand.Wait(.1f);
        // The finger goes 170 to the left in .2 seconds, about a third of a page's width of 500.
        stand.Drag(420, 650, 250, 650, .2f);
    }

    private static Node Dot(string name)
    {
        var mark = new Node("Mark", Rect.Fill(4)) { new Paper(PaperStyle.Flat(Palette.Tomato)) };
        // The mark is named to the toggle and also added as a child; without the second it would
        // not be drawn.
        return new(name, Rect.Centre(24, 24)) { new Paper(PaperStyle.Flat(Palette.Sand)), new Toggle { Mark = mark }, mark };
    }
}
