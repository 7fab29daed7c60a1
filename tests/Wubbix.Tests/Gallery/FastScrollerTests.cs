/*
 * Checks that a list of a thousand rows makes nodes for little more than the rows in view. The
 * constructor fills it with 500 rows, a tall heading and 500 more, so rows after the heading lie
 * 600 lower than their number alone would give. Scrolling is done by moving the content and
 * stepping once.
 */
using Engine.Tests;
using Wubbix.Gallery;

namespace Wubbix.Tests.Gallery;

public class FastScrollerTests : InterfaceFixture
{
    private const float RowHeight = 50, HeadingHeight = 600;

    private readonly FastScroller list = new(static () => new("Row", Rect.Top(RowHeight)) { new Row() });
    private readonly Node view = new("View", Rect.Centre(300, 400)), content = new("Content", Rect.Top(0));

    public FastScrollerTests()
    {
        content.Add(list);
        view.Add(content);
        Canvas.Add(view);
        for (int i = 0; i < 500; i++) list.AddDynamicItem(i);
        list.AddStaticItem(new("Heading", Rect.Top(HeadingHeight)));
        for (int i = 500; i < 1000; i++) list.AddDynamicItem(i);
        Step();
    }

    /// <summary>
    /// The view is 400 high, enough for eight rows of 50, here 0 to 7. The heading begins near 500
    /// × 50 = 25,000 and is 600 high, so at 25,100 it fills the whole view.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 7)]
    [InlineData(24_806, 496, 499)]
    [InlineData(25_100, null, null)] // nothing but the heading
    [InlineData(50_215, 992, 999)]
    public void Only_rows_in_view_have_a_node(float scrolled, int? first, int? last)
    {
        content.Rect!.Position = new(0, scrolled);
        Step();
        var shown = content.GetAllBelow<Row>().FindAll(row => row.Node.Active).ConvertAll(row => row.Shown).Order();
        Assert.Equal(first is null ? [] : Enumerable.Range(first.Value, last!.Value - first.Value + 1), shown);
        // Hidden rows count here too, so the limit of 18 shows that nodes are used again.
        Assert.InRange(content.GetAllBelow<Row>().Count, 0, 18);
    }

    [Fact]
    public void Floating_items_come_first_and_take_no_room()
    {
        // A floating item is refused once other items are in the list, and Clear makes it possible
        // again.
        Assert.Throws<ArgumentException>(() => list.AddStaticItem(new("Late", Rect.Top(10)), isFloating: true));
        list.Clear();
        list.AddStaticItem(new("Floating", Rect.Top(10)), isFloating: true);
        Assert.Equal(list.MarginMin + list.MarginMax, list.Size);
    }

    private sealed class Row : Component, IScrollItem
    {
        public int Shown { get; private set; }

        public void Hide() => Node.Active = false;

        public void SetData(object data) => (Shown, Node.Active) = ((int)data, true);
    }
}
