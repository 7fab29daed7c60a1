/*
 * Checks how a scrolling view moves its content for fingers, the wheel and plain assignments. Each
 * test builds a view 400 high through Scroll, sends it board points, whose y grows downward, and
 * reads back the content's Rect position, whose y grows upward. DragDown leaves the finger on the
 * board, so a test that lets go does so with a Lift at the point where the drag stopped.
 */
using System.Numerics;

namespace Engine.Tests;

public class ScrollViewTests : InterfaceFixture
{
    /// <summary>300 x 400 around the point 300, 600 of the board.</summary>
    private ScrollView Scroll(Rect content)
    {
        var node = new Node("Content", content);
        var view = Put(new ScrollView(node), 300, 600, 300, 400);
        view.Node.Add(node);
        return view;
    }

    /// <summary>
    /// Ten equal moves from y 500 to 500 + by; a negative value drags up.
    /// </summary>
    private void DragDown(float by)
    {
        Press(300, 500);
        for (int i = 1; i <= 10; i++) Move(300, 500 + by * i / 10);
    }

    [Fact]
    public void Position_1_is_the_top()
    {
        var view = Scroll(Rect.Top(1000));
        Assert.Equal(new Vector2(0, 1), view.Position);
        view.Position = new(0, 0);
        // Content of 1000 in a view of 400 can travel 600, so position 0 puts it 600 up.
        Assert.Equal(600, view.Content.Rect!.Position.Y, 3);
        Assert.Equal(0, view.Position.Y, 3);
        view.Position = new(0, .25f);
        Assert.Equal(.25f, view.Position.Y, 3);
        view.Content.Rect.SizeDelta = new(0, 200);
        // Content of 200 fits into the view and has nowhere to travel, so the .25 set before gives
        // way to 1.
        Assert.Equal(1, view.Position.Y);
    }

    [Fact]
    public void Content_stays_under_the_finger_then_glides_to_a_stop()
    {
        var view = Scroll(Rect.Top(5000));
        var heard = new List<Vector2>();
        int clicks = 0;
        view.Content.Add(new Node("Long button", Rect.Fill()) { new Button(() => clicks++) });
        view.Changed = heard.Add;
        Press(300, 700);
        Move(300, 690);
        // Measured after the first short move, so that what the start of a drag may cost stays out
        // of the ten moves by 20.
        float grip = view.Content.Rect!.Position.Y;
        for (int i = 1; i <= 10; i++) Move(300, 690 - 20 * i);
        Assert.Equal(grip + 200, view.Content.Rect.Position.Y, 2);
        Lift(300, 490);
        Step(30, 1 / 60f);
        Assert.True(view.Content.Rect.Position.Y > grip + 300);
        Assert.True(heard.Count > 20);
        // Lands on content that still glides: the press stops it, and its lift is no click though
        // the button lies under it.
        Press(300, 700);
        float caught = view.Content.Rect.Position.Y;
        Step(5);
        Assert.Equal(caught, view.Content.Rect.Position.Y);
        Assert.Equal(Vector2.Zero, view.Velocity);
        Lift(300, 700);
        Assert.Equal(0, clicks);
        Tap(300, 700);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_swipe_within_one_frame_moves_it()
    {
        var view = Scroll(Rect.Top(1000));
        Press(300, 700);
        // Goes to the fingers with no Step after it, so the whole 200 must still count when the
        // finger lifts.
        Stage.Fingers.Move(0, At(300, 500));
        Lift(300, 500);
        Assert.Equal(200, view.Content.Rect!.Position.Y, 2);
    }

    [Theory]
    [InlineData(true, 20, 190)]
    [InlineData(false, 0, 0)]
    public void Past_the_end_it_gives_way_a_little_and_springs_back(bool elastic, float least, float most)
    {
        var view = Scroll(Rect.Top(1000));
        view.IsElastic = elastic;
        DragDown(200);
        Assert.InRange(-view.Content.Rect!.Position.Y, least, most);
        Lift(300, 700);
        Step(60, 1 / 60f);
        Assert.Equal(0, view.Content.Rect.Position.Y, 2);
        Assert.Equal(0, view.Velocity.Y);
    }

    [Fact]
    public void Caught_while_stretched_it_doesnt_jump()
    {
        var view = Scroll(Rect.Top(1000));
        DragDown(200);
        float stretched = view.Content.Rect!.Position.Y;
        Lift(300, 700);
        Press(300, 500);
        Move(300, 510);
        float caught = view.Content.Rect.Position.Y;
        // Both bounds are negative: stretched to -100, it may be found from -101 to -30, but not
        // snapped back to 0.
        Assert.InRange(caught, stretched - 1, stretched * .3f);
        Move(300, 511);
        Assert.InRange(view.Content.Rect.Position.Y, caught - 1, caught);
    }

    [Fact]
    public void A_wheel_turns_the_list_under_it()
    {
        var view = Scroll(Rect.Top(1000));
        // The view covers y 400 to 800, so a wheel turned at 100 misses it.
        Stage.Touches.TurnWheel(At(300, 100), new(0, -1));
        Step();
        Assert.Equal(1, view.Position.Y);
        Stage.Touches.TurnWheel(At(300, 600), new(0, -1));
        Step(60, 1 / 60f);
        Assert.InRange(view.Position.Y, .7f, .9f);
    }

    [Fact]
    public void Small_content_rests_at_its_pivot_and_switches_hold()
    {
        var view = Scroll(Rect.Top(100));
        DragDown(100);
        Lift(300, 600);
        Step(60, 1 / 60f);
        Assert.Equal(0, view.Content.Rect!.Position.Y);

        var large = Scroll(Rect.Top(1000));
        large.Vertical = false;
        // Content of 1000 could follow an upward drag, so only the switch can keep it at 0.
        DragDown(-100);
        Lift(300, 400);
        Assert.Equal(0, large.Content.Rect!.Position.Y);
        large.Vertical = true;
        large.Enabled = false;
        DragDown(-100);
        Lift(300, 400);
        Assert.Equal(0, large.Content.Rect.Position.Y);
    }
}
