/*
 * Drags and steps a row of pages and checks where it comes to rest and which page changes are
 * reported. Open builds a view with a number of pages, Drag moves a finger across it in even
 * steps, and Settle waits until the pages are still. The list of changes is filled by OnChange, so
 * it stays empty when the view returns to the page it started on.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class ScrollSnapTests : InterfaceFixture
{
    private const float Frame = 1 / 60f;

    /// <summary>
    /// The pivot at the left edge makes the position that of the first page's edge. The view
    /// reaches from -300 to 300, so page n rests at -300 - 600 * n, which is why the tests add 300.
    /// </summary>
    private readonly Node pages = new("Pages", Rect.Fill().PivotAt(0, .5f));
    private readonly List<int> changes = [];
    private ImprovedScrollSnap snap = null!;

    private void Open(int count, int start = 0)
    {
        for (int i = 0; i < count; i++) pages.Add(new Node($"Page{i}", Rect.Left(600, 400)));
        snap = new() { ShouldDistributePages = true, StartingScreen = start, OnChange = changes.Add };
        Canvas.Add(new Node("View", Rect.OnBoard(300, 600, 600, 400))
        {
            new ScrollView(pages) { Horizontal = true, Vertical = false }, snap, pages,
        });
        Step(2, Frame);
    }

    /// <summary>Draws the pages aside and lifts the finger after that many frames.</summary>
    private void Drag(float by, int frames)
    {
        Press(300, 600);
        for (int i = 1; i <= frames; i++) Move(300 + by * i / frames, 600);
        Lift(300 + by, 600);
    }

    /// <summary>
    /// One second, longer than the two thirds that a full page takes.
    /// </summary>
    private void Settle() => Step(60, Frame);

    [Theory]
    [InlineData(-150, 20, 3, new[] { 3 })]
    [InlineData(150, 20, 1, new[] { 1 })]
    [InlineData(-150, 40, 2, new int[0])]
    [InlineData(-400, 40, 3, new[] { 3 })]
    [InlineData(-50, 10, 2, new int[0])]
    public void A_flick_turns_the_page_and_a_slow_drag_rests_at_the_nearest(float by, int frames, int page, int[] told)
    {
        Open(5, 2);
        Drag(by, frames);
        Settle();
        Assert.Equal(page, snap.GetCurrentPage());
        Assert.Equal(-600 * page, pages.LocalPosition.X + 300, .01f);
        Assert.Equal(told, changes);
    }

    [Fact]
    public void Without_pages_there_is_nowhere_to_go()
    {
        Open(0);
        snap.NextScreen();
        Settle();
        // Neither a step nor a direct jump to a page that doesn't exist may report a change, even
        // when the event is asked for.
        snap.ChangeScreen(7, triggerChangeEvent: true);
        Settle();
        Assert.Empty(changes);
    }

    [Fact]
    public void A_flick_past_the_last_page_comes_back()
    {
        Open(3, 2);
        Drag(-150, 10);
        Settle();
        Assert.Equal((2, -1200), (snap.GetCurrentPage(), MathF.Round(pages.LocalPosition.X + 300)));
        Assert.Empty(changes);
    }

    [Fact]
    public void A_full_page_takes_two_thirds_of_a_second()
    {
        Open(3);
        int arrived = -1;
        snap.ReachedDestinationPage = page => arrived = page;
        snap.NextScreen();
        // Forty frames are exactly two thirds of a second, and the page must not have arrived yet.
        // Four more leave room for rounding and for the closing frame.
        Step(40, Frame);
        Assert.Equal(-1, arrived);
        Step(4, Frame);
        Assert.Equal(1, arrived);
        // Moves on without the event, so the list keeps only the change to page 1.
        snap.ChangeScreen(2, false);
        Settle();
        Assert.Equal([1], changes);
    }

    [Fact]
    public void A_single_page_and_a_frozen_view_stay_where_they_are()
    {
        Open(1);
        Drag(-200, 10);
        Settle();
        Assert.Equal(-300, pages.LocalPosition.X, .01f);
        // Once frozen, the view must ignore calls as well as fingers.
        snap.SetScrollable(false);
        snap.NextScreen();
        Drag(-200, 10);
        Assert.Equal(-300, pages.LocalPosition.X, .01f);
    }
}
