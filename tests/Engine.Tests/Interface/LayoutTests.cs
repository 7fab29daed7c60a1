/*
 * Checks where rows, columns and grids put their children and how they grow with them. `Lay`
 * builds a node with a layout and numbered children and runs a frame, so that it comes back
 * arranged. `Corners` writes the children's positions as one string, which the tests compare
 * before and after a change.
 */
namespace Engine.Tests;

public class LayoutTests : InterfaceFixture
{
    private Node Lay(Layout layout, int children, float width = 300, float height = 200)
    {
        var node = new Node("Laid", Rect.Centre(width, height)) { layout };
        // The widths are 40, 50, 60 and so on, so that a wrong order shows in the positions.
        for (int i = 0; i < children; i++) node.Add(new Node($"{i}", Rect.Centre(40 + 10 * i, 30)));
        Canvas.Add(node);
        Step();
        return node;
    }

    /// <summary>Left and upper edges of the children, seen from the node's upper left corner.</summary>
    private static string Corners(Node node)
    {
        var rect = node.Rect!;
        // Positions grow upwards, so the distance from the top is the node's upper edge minus the
        // child's.
        return string.Join(" ", node.Children.Select(c =>
            $"{c.LocalPosition.X + c.Rect!.Min.X - rect.Min.X:0},{rect.Max.Y - c.LocalPosition.Y - c.Rect.Max.Y:0}"));
    }

    [Fact]
    public void A_row_skips_what_is_hidden_or_left_out()
    {
        var row = Lay(new Row(5) { Padding = new(10, 20) }, 4);
        // Each child starts after the one before it and a gap of 5: 10, 10 + 40 + 5 = 55, 55 + 50
        // + 5 = 110, 110 + 60 + 5 = 175.
        Assert.Equal("10,20 55,20 110,20 175,20", Corners(row));
        row.Children[1].Active = false;
        row.Children[2].Add(new OutsideLayout());
        Step();
        // The two skipped children keep their old places, and the last one moves up to 55.
        Assert.Equal("10,20 55,20 110,20 55,20", Corners(row));
    }

    [Fact]
    public void What_code_moves_stays_until_something_changes()
    {
        var column = Lay(new Column(10) { Align = new(.5f, .5f) }, 2);
        // The content is 30 + 10 + 30 = 70 high, so it starts at (200 - 70) / 2 = 65. Each child
        // is centred by itself: (300 - 40) / 2 = 130 and (300 - 50) / 2 = 125.
        Assert.Equal("130,65 125,105", Corners(column));
        column.Children[0].Rect!.Position += new System.Numerics.Vector2(7, 0);
        Step();
        Assert.Equal("137,65 125,105", Corners(column));
        // Works at once, without a frame, and takes back what was moved by hand.
        column.Get<Layout>()!.Rebuild();
        Assert.Equal("130,65 125,105", Corners(column));
        column.Get<Layout>()!.Enabled = false;
        column.Children[0].Active = false;
        Step();
        // Hiding a child would normally move the other one up, but a disabled layout leaves it
        // alone.
        Assert.Equal("130,65 125,105", Corners(column));
    }

    /// <summary>
    /// Cells of 40 with gaps of 10 lie 50 apart. The corner turns the order only within the block
    /// of cells, which itself stays at the upper left of the node: three columns from the right
    /// start at 100, not at 260.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Corner.UpperLeft, false, "0,0 50,0 100,0 150,0 200,0")]
    [InlineData(3, 0, Corner.UpperLeft, false, "0,0 50,0 100,0 0,50 50,50")]
    [InlineData(3, 0, Corner.UpperRight, false, "100,0 50,0 0,0 100,50 50,50")]
    [InlineData(0, 2, Corner.UpperLeft, true, "0,0 0,50 50,0 50,50 100,0")]
    [InlineData(0, 2, Corner.LowerLeft, false, "0,50 50,50 100,50 0,0 50,0")]
    public void A_grid_fills_from_its_corner(int columns, int rows, Corner start, bool down, string corners)
    {
        var grid = Lay(new Grid(40, 40) { Spacing = new(10), Columns = columns, Rows = rows, StartCorner = start, GoesDown = down }, 5);
        Assert.Equal(corners, Corners(grid));
    }

    [Fact]
    public void A_frame_fits_its_text()
    {
        var label = new Label("1", TextStyle.Number);
        var purse = Lay(new Row(10) { FitsWidth = true, Padding = new(20, 0) }, 1);
        purse.Add(new Node("Amount", Rect.Centre(5, 30)) { label, new FitText(label) });
        Step();
        float narrow = purse.Rect!.Width;
        // The first child's 40, the gap of 10 and 20 at either side make 90; the rest is the
        // single digit.
        Assert.InRange(narrow, 90, 115);
        label.Text = "1000";
        Step();
        // Three more digits, each 10 to 20 wide.
        Assert.InRange(purse.Rect.Width, narrow + 30, narrow + 60);
    }

    [Fact]
    public void Nested_layouts_grow_with_their_content_in_one_frame()
    {
        var inner = new Node("Inner", Rect.Centre(1, 1)) { new Row(5) { FitsWidth = true, FitsHeight = true, Padding = 5 }, new Node("A", Rect.Centre(20, 20)) };
        var outer = Lay(new Column { FitsHeight = true }, 0);
        outer.Add(inner);
        outer.Add(new Node("Wide", Rect.Top(50)));
        inner.Add(new Node("B", Rect.Centre(30, 40)));
        Step();
        // Across, 5 + 20 + 5 + 30 + 5 = 65; upwards, the taller child and the padding, 40 + 10 =
        // 50.
        Assert.Equal(new(65, 50), inner.Rect!.Size);
        // The outer column must already count the inner row's new height in the same frame: 50 +
        // 50.
        Assert.Equal(100, outer.Rect!.Height);
        Assert.Equal("0,0 0,50", Corners(outer));
        Assert.Equal(300, outer.Children[1].Rect!.Width);
    }
}
