/*
 * Checks the pointing finger on a canvas that is moved on in frames of .05 s: when it appears,
 * what sends it away, how long its path takes and whether its drawing stays inside the panel. The
 * constructor builds the panel and counts the calls of OnHide. Target and Popup put nodes on the
 * canvas, Point asks for the finger, and Pass and Until let time go by. IsBusy already answers
 * right after a request, before a frame has passed, whereas IsActive(false) stays false until the
 * delay is over.
 */
using System.Numerics;
using Engine.Tests;
using static Wubbix.App.FingerPanel;

namespace Wubbix.Tests.App;

public class FingerPanelTests : InterfaceFixture
{
    private const float FrameSeconds = .05f;

    private readonly FingerPanel finger;
    private int hidden;

    public FingerPanelTests()
    {
        var panel = FingerPanel.Build();
        Canvas.Add(panel);
        finger = panel.Get<FingerPanel>()!;
        finger.OnHide = () => hidden++;
    }

    private Node Target(Node? parent = null, Vector2 at = default)
    {
        var target = new Node("Target", Rect.Centre(80, 80).Shift(at.X, at.Y));
        (parent ?? Canvas).Add(target);
        return target;
    }

    private Node Popup(bool isOpen = true)
    {
        var popup = new Node("Popup", Rect.Fill()) { new ModalPanel() };
        popup.Active = isOpen;
        Canvas.Add(popup);
        return popup;
    }

    private void Point(Node target, float delay = 0, bool allowInPopup = false, bool hideAfterAnyTouch = false) =>
        finger.Point(target, delay, PointType.PointUp, allowInPopup, hideAfterAnyTouch, false);

    /// <summary>
    /// Rounds to whole frames: .8 s become 16 steps, and anything up to half a frame passes no time
    /// at all.
    /// </summary>
    private void Pass(float seconds) => Step((int)MathF.Round(seconds / FrameSeconds), FrameSeconds);

    /// <summary>Seconds until a question about the finger turns true.</summary>
    private float Until(Func<bool> question)
    {
        // The question comes before each frame, so an answer that is already true costs 0 s. After
        // 1000 frames it gives up and returns 50 s, which lies outside the ranges asserted here,
        // so a test fails instead of hanging.
        int frames = 0;
        for (; !question() && frames < 1000; frames++) Pass(FrameSeconds);
        return frames * FrameSeconds;
    }

    [Fact]
    public void Pointing_twice_keeps_the_delay_but_a_click_asked_twice_begins_it_anew()
    {
        var target = Target();
        Point(target, delay: 1);
        Pass(.8f);
        Point(target, delay: 1);
        Assert.False(finger.IsActive(false));
        // Of the first delay .8 s have gone, so .2 s are left. Had the second call begun it anew,
        // this would take about 1 s, as it does for ClickAndGo below.
        Assert.InRange(Until(() => finger.IsActive(false)), .2f, .3f);

        finger.ClickAndGo(target, 1, false);
        Pass(.8f);
        finger.ClickAndGo(target, 1, false);
        Assert.InRange(Until(() => finger.IsActive(false)), 1, 1.1f);
        Assert.InRange(Until(() => !finger.IsBusy), 1.65f, 1.75f);
    }

    [Fact]
    public void Points_into_an_open_popup_but_not_behind_it()
    {
        var popup = Popup();
        var (behind, inside) = (Target(), Target(popup));
        Point(behind);
        finger.PlaySample(0);
        finger.ShowPath([behind, inside], 0);
        // One check for three refused requests: the path is refused as well, although its second
        // target lies inside the popup.
        Assert.False(finger.IsBusy);
        Point(behind, allowInPopup: true);
        Assert.True(finger.IsBusy);
        finger.Hide();
        Point(inside);
        Assert.True(finger.IsBusy);
        finger.Hide();
        popup.Active = false;
        Point(inside);
        Assert.False(finger.IsBusy);
    }

    [Fact]
    public void An_opening_popup_and_a_touch_send_it_away()
    {
        var popup = Popup(isOpen: false);
        finger.ShowPath([Target(), Target(at: new(100, 0))], 0);
        Pass(.5f);
        Assert.True(finger.InPath());
        // Earlier calls of OnHide don't count. The opening popup alone must bring exactly one, and
        // at once, without a frame in between.
        hidden = 0;
        popup.Active = true;
        Assert.False(finger.IsBusy);
        Assert.Equal(1, hidden);
        popup.Active = false;

        Point(Target(), hideAfterAnyTouch: true);
        Pass(.2f);
        Assert.True(finger.IsBusy);
        Press(20, 20);
        Assert.False(finger.IsBusy);
    }

    /// <summary>
    /// Doubling the way from 1 to 2 world units doubles the time from .5 s to 1 s, but 4 units take
    /// 1.3 s and not 2, which shows the upper limit.
    /// </summary>
    [Theory]
    [InlineData(1, .5f)]
    [InlineData(2, 1)]
    [InlineData(4, 1.3f)]
    public void A_long_way_takes_longer_within_limits(float worldUnits, float seconds)
    {
        float units = worldUnits / Canvas.WorldScale.X;
        finger.ShowPath([Target(at: new(0, -units / 2)), Target(at: new(0, units / 2))], 0, pause: 10);
        Until(() => finger.IsActive(false));
        // The finger is seen for .25 s beyond the time of the way itself, so this is taken off
        // before comparing. The three frames of tolerance, .15 s, allow for changes being noticed
        // only at whole frames.
        float arriving = .25f;
        Assert.InRange(Until(() => !finger.IsActive(false)) - arriving, seconds - .01f, seconds + 3 * FrameSeconds);
    }

    [Fact]
    public void A_path_repeats_until_something_on_it_is_gone()
    {
        var last = Target(at: new(50, 0));
        finger.ShowPath([Target(), last], 0, pause: .5f);
        Pass(3);
        Assert.True(finger.InPath());
        last.Destroy();
        Pass(3);
        Assert.False(finger.IsBusy);
    }

    [Fact]
    public void A_kept_tip_outlives_the_finger_for_one_frame()
    {
        var tip = finger.Node.Find("StirTip")!;
        finger.ShowTip("StirTip", 0);
        Pass(.2f);
        // The tip survives the first Hide and the two frames after it. The second Hide has no new
        // KeepTip before it and takes the tip away.
        finger.KeepTip();
        finger.Hide();
        Pass(.1f);
        Assert.True(tip.Active);
        finger.Hide();
        Pass(.1f);
        Assert.False(tip.Active);
    }

    [Fact]
    public void No_direction_shows_nothing()
    {
        finger.SwipeSample(Direction.None, 0);
        Assert.False(finger.IsBusy);
    }

    [Theory]
    [InlineData(PointType.PointUp)]
    [InlineData(PointType.PointDown)]
    public void The_hand_is_seen_whole_wherever_it_points_from_edge_to_edge(PointType type)
    {
        // The outermost button, and what the drawings leave free at their sides.
        const float Outermost = 74, Free = 25;
        float half = finger.Node.Rect!.Width / 2;
        for (float x = Outermost - half; x <= half - Outermost; x += 6)
        {
            var target = Target(at: new(x, 0));
            finger.Point(target, 0, type, false, false, false);
            // Twenty frames are one second, so the hand is measured while it moves and not just at
            // rest.
            for (int frame = 0; frame < 20; frame++)
            {
                Pass(FrameSeconds);
                // Single throws if no hand or more than one is active, so this also checks that
                // exactly one drawing is shown.
                var hand = finger.Node.Find("Hand")!.Children.Single(static part => part.Active && part.Get<Image>() is not null && !part.Name.Contains("Ring"));
                // The free margin is taken off half the width: a hand 200 wide with its middle at
                // 300 reaches 300 + 75 = 375.
                float middle = finger.Node.FromWorld(hand.Position).X, reach = hand.Rect!.Width / 2 - Free;
                Assert.True(MathF.Abs(middle) + reach <= half, $"{hand.Name} at {x} reaches {MathF.Abs(middle) + reach} of {half}.");
            }
            finger.Hide();
            target.Destroy();
        }
    }
}
