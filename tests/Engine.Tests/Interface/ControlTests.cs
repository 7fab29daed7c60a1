/*
 * Checks buttons, toggles and sliders through touches on a canvas. `Put` places a control with its
 * middle at a point of the board, and each press, move or lift is followed by a frame, so results
 * can be read at once.
 */
namespace Engine.Tests;

public class ControlTests : InterfaceFixture
{
    [Fact]
    public void A_button_clicks_only_where_it_was_pressed_and_allowed()
    {
        int clicks = 0;
        var button = Put(new Button(() => clicks++), 300, 600);
        Tap(300, 600);
        Assert.Equal(1, clicks);
        // Neither pressing inside and lifting outside nor the reverse counts as a click.
        Press(300, 600);
        Lift(300, 700);
        Press(300, 700);
        Lift(300, 600);
        Assert.Equal(1, clicks);

        // Pressed at its very edge it shrinks away from the finger.
        Press(251, 600);
        Step(6, 1 / 60f);
        // The button covers 250 to 350 and shrinks to 253 to 347, which leaves the finger at 251
        // outside. Lifting there must still click.
        Assert.Equal(.94f, button.Node.Scale, 3);
        Lift(251, 600);
        Assert.Equal(2, clicks);

        var group = Canvas.With(new Group { Interactable = false });
        Tap(300, 600);
        Assert.Equal(2, clicks);
        // A click made by code goes through even while the group refuses touches.
        button.Click();
        Assert.Equal(3, clicks);
        group.Interactable = true;
        Press(300, 600);
        // Being allowed when pressed isn't enough; the button must still be allowed when the
        // finger lifts.
        button.Interactable = false;
        Lift(300, 600);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void A_pressed_button_gives_way_and_comes_back_to_its_own_size()
    {
        var button = Put(new Button(), 300, 600);
        button.Node.Scale = 2;
        Tap(300, 600);
        float least = 2, most = 0;
        for (int i = 0; i < 20; i++)
        {
            Step(1, 1 / 60f);
            least = Math.Min(least, button.Node.Scale);
            most = Math.Max(most, button.Node.Scale);
        }
        // Both limits are relative to its own scale: 2 * .94 = 1.88 when pressed, and a little
        // over 2 on the way back.
        Assert.InRange(least, 1.87f, 1.92f);
        Assert.InRange(most, 2.05f, 2.1f);
        Assert.Equal(2, button.Node.Scale);

        Press(300, 600);
        // Hiding a pressed button must end the press at once, without another frame.
        button.Node.Active = false;
        Assert.Equal(2, button.Node.Scale);
        Assert.False(button.IsPressed);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        Canvas.With(new ToggleGroup());
        var marks = new Node("Mark", Rect.Fill());
        var (one, two) = (Put(new Toggle(true) { Mark = marks }, 100, 600), Put(new Toggle(), 300, 600));
        Tap(300, 600);
        Assert.Equal((false, true, false), (one.IsOn, two.IsOn, marks.Active));
        // Tapping the toggle that is on doesn't turn it off, so the group keeps one chosen.
        Tap(300, 600);
        Assert.True(two.IsOn);
        one.IsOn = true;
        Assert.Equal((true, false, true), (one.IsOn, two.IsOn, marks.Active));
    }

    [Fact]
    public void A_slider_follows_the_finger_past_its_ends()
    {
        var handle = new Node("Handle", Rect.Left(40, 40).PivotAt(.5f, .5f));
        var slider = Put(new Slider(10, 20) { IsWhole = true, Handle = handle }, 300, 600, 200, 40);
        slider.Node.Add(handle);
        Press(300, 600);
        Assert.Equal(15, slider.Value);
        Move(336, 620);
        // The slider spans 200 to 400, so 336 gives 10 + 10 * 136 / 200 = 16.8, rounded to 17. The
        // handle goes to the rounded value, 200 + 200 * .7 = 340, and not to the finger.
        Assert.Equal(17, slider.Value);
        Assert.Equal(340, Camera.ToScreen(handle.Position).X, 1);
        Move(900, 600);
        Lift(900, 600);
        Assert.Equal(20, slider.Value);
    }
}
