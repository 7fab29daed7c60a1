/*
 * Checks which node a finger reaches and what that node hears from press to lift. Most tests put
 * touch areas or buttons on the canvas, then either ask Stage.Touches.At for the node at a screen
 * point or play a finger and compare what was heard. Witnesses write into one shared list, so the
 * order between several of them is checked too. Told compares that whole list and empties it,
 * which lets one test check several stories in turn.
 */
using System.Numerics;

namespace Engine.Tests;

public class TouchesTests : InterfaceFixture
{
    private readonly List<string> told = [];

    /// <summary>Writes down all that happens to it.</summary>
    private sealed class Witness(string name, List<string> told) : TouchArea, IPressed, ITapped, IHovered, IDragged
    {
        public Action? Pressed;
        /// <summary>
        /// Null takes a drag in either direction; true takes sideways drags alone, false the
        /// others.
        /// </summary>
        public bool? WantsSideways;

        /// <summary>
        /// The line is written before the action runs, so a witness that hides or destroys itself
        /// here has still told of its press.
        /// </summary>
        public void OnPress(Touch touch) { told.Add($"{name} press"); Pressed?.Invoke(); }
        public void OnRelease(Touch touch) => told.Add($"{name} release");
        public void OnTap(Touch touch) => told.Add($"{name} tap");
        public void OnEnter(Touch touch) => told.Add($"{name} enter");
        public void OnExit(Touch touch) => told.Add($"{name} exit");
        public bool Wants(Touch touch) => WantsSideways is null || touch.IsSideways == WantsSideways;
        public void OnDragBegin(Touch touch) => told.Add($"{name} begin");
        public void OnDrag(Touch touch) => told.Add($"{name} drag");
        public void OnDragEnd(Touch touch) => told.Add($"{name} end");
    }

    private sealed class Ball : Component, ITouchable
    {
        /// <summary>
        /// The point comes in the node's own space, so the node's scale changes the size of the
        /// ball in the world.
        /// </summary>
        public bool Covers(Vector2 point) => point.Length() < 1;
    }

    private Witness Watch(string name) => new(name, told);

    /// <summary>
    /// Fails on any line too many as well as on a missing one; an empty string means that nothing
    /// was heard.
    /// </summary>
    private void Told(string expected)
    {
        Assert.Equal(expected, string.Join(", ", told));
        told.Clear();
    }

    [Fact]
    public void A_tap_and_a_drag_tell_their_story_in_order()
    {
        Put(Watch("a"), 300, 600);
        Tap(300, 600);
        Told("a enter, a press, a release, a tap, a exit");
        Press(300, 600);
        // Three units are too short to begin a drag, so the story shows nothing for this move. At
        // 320 come begin and drag; at 500 the finger has left the area, which still hears the drag
        // but gets no tap in the end.
        Move(303, 600);
        Move(320, 600);
        Move(500, 600);
        Lift(500, 600);
        Told("a enter, a press, a begin, a drag, a exit, a drag, a release, a end");
    }

    [Fact]
    public void What_a_camera_hides_feels_no_fingers()
    {
        var hidden = Put(Watch("hidden"), 300, 600);
        var cover = Engine.Canvas.BuildApart("Cover", depth: 1);
        // The canvas node hangs under another node, and it is that parent which has to join the
        // scene.
        Scene.Add(cover.Parent!);
        Tap(300, 600);
        Told("");
        cover.Get<Canvas>()!.Camera!.HidesOthers = false;
        // Screen points count y from the bottom: 600 on a board of 1300 is 700 here.
        Assert.Same(hidden.Node, Stage.Touches.At(new(300, 700)));
    }

    [Fact]
    public void A_very_wide_screen_shows_no_end_of_the_scenery_and_still_feels_fingers()
    {
        Stage.Screen.Resize(3000, 1300);
        var button = Put(Watch("button"), 300, 600);
        var edge = Put(Watch("scenery"), 300, 900, width: 2400);
        Step();
        // The middle of the board, x 300, lies at the middle of the screen, x 1500. Scenery 2400
        // wide then reaches from 300 to 2700, so 200 misses it and 400 hits it.
        Assert.Same(button.Node, Stage.Touches.At(new(1500, 700)));
        Assert.InRange(Canvas.Rect!.Width, 600, 2400);
        Assert.Null(Stage.Touches.At(new(200, 400)));
        Assert.Same(edge.Node, Stage.Touches.At(new(400, 400)));
    }

    [Fact]
    public void The_last_drawn_is_touched_first()
    {
        var under = Put(Watch("under"), 300, 600);
        var over = Put(Watch("over"), 320, 600);
        Assert.Same(over.Node, Stage.Touches.At(At(310, 600)));
        // Order outranks the sequence in which siblings were added.
        under.Node.Order = 1;
        Assert.Same(under.Node, Stage.Touches.At(At(310, 600)));
        under.Enabled = false;
        Assert.Same(over.Node, Stage.Touches.At(At(310, 600)));

        // The area fills its canvas, so it lies under the probed point as well; the order of the
        // canvas alone decides whether it wins.
        var second = Engine.Canvas.Build("Second", order: -1);
        second.Add(new Node("Below", Rect.Fill()) { new TouchArea() });
        Scene.Add(second);
        Assert.Same(over.Node, Stage.Touches.At(At(310, 600)));
        second.Order = 2;
        Assert.Equal("Below", Stage.Touches.At(At(310, 600))!.Name);

        // A camera that draws later wins, but only with what it draws.
        var layer = Layer.Named("Later");
        Scene.Add(new Node("Later", 0, 0, -10) { new Camera { Depth = 1, Layers = layer } });
        Assert.Equal("Below", Stage.Touches.At(At(310, 600))!.Name);
        // Until now the later camera drew nothing at this point. On its layer the node beats even
        // the canvas of order 2.
        over.Node.Layer = layer;
        Assert.Same(over.Node, Stage.Touches.At(At(310, 600)));
    }

    [Theory]
    [InlineData(true, "list release, list begin, list drag, list end")]
    [InlineData(false, "list release, page begin, page drag, page end")]
    public void A_drag_goes_to_the_nearest_that_wants_its_direction(bool down, string expected)
    {
        // Three layers share the point: the page, the list that fills it and the button in the
        // middle of the list. The press goes to the button; the drag then looks outward for the
        // first that wants its direction.
        var page = Put(Watch("page"), 300, 600, 400, 400);
        page.WantsSideways = true;
        var list = Watch("list");
        list.WantsSideways = false;
        page.Node.Add(new Node("List", Rect.Fill()) { list });
        var button = new Button(() => told.Add("click"));
        list.Node.Add(new Node("Button", Rect.Centre(100, 100)) { button });
        Press(300, 600);
        Assert.True(button.IsPressed);
        told.Clear();
        // Moves 40 straight down for the list or 40 to the right for the page. Either way the
        // button must let go of its press.
        Move(down ? 300 : 340, down ? 640 : 600);
        Assert.False(button.IsPressed);
        told.RemoveAll(t => t.EndsWith("exit") || t.EndsWith("enter"));
        Lift(down ? 300 : 340, down ? 640 : 600);
        told.RemoveAll(t => t.EndsWith("exit") || t.EndsWith("enter"));
        // The first entry of each row is cut off before the comparison, so a "list release" among
        // the told lines would fail the test.
        Told(expected["list release, ".Length..]);
    }

    [Fact]
    public void Whoever_is_hidden_under_the_finger_hears_no_more()
    {
        var first = Put(Watch("first"), 300, 600);
        Put(Watch("behind"), 300, 600).Node.SendToBack();
        // The area hides itself in the middle of its own press. The one behind is entered and
        // left, but the press isn't handed on to it, so it hears neither press nor tap.
        first.Pressed = () => first.Node.Active = false;
        Tap(300, 600);
        Told("first enter, first press, behind enter, behind exit");

        first.Node.Active = true;
        first.Pressed = first.Node.Destroy;
        Press(300, 600);
        // The finger travels far enough for a drag, yet the area behind gets none, since the press
        // was never its own.
        Move(330, 600);
        Lift(330, 600);
        Told("first enter, first press, behind enter, behind exit");
    }

    [Fact]
    public void Every_finger_has_a_touch_of_its_own()
    {
        int left = 0, right = 0;
        Put(new Button(() => left++), 100, 600);
        Put(new Button(() => right++), 500, 600);
        Press(100, 600, 1);
        Press(500, 600, 2);
        // The last argument is the finger's number; lifting finger 2 must leave the press of
        // finger 1 alone.
        Lift(500, 600, 2);
        Assert.Equal((0, 1), (left, right));
        Lift(100, 600, 1);
        Assert.Equal((1, 1), (left, right));
        Assert.Empty(Stage.Touches.Active);

        // A finger that the game takes away is no tap.
        Press(100, 600, 1);
        Stage.Fingers.Active.Clear();
        Step(2);
        Assert.Equal((1, 1), (left, right));
        Assert.Empty(Stage.Touches.Active);
    }

    [Fact]
    public void Quick_taps_in_one_place_are_all_for_the_button_that_felt_the_first()
    {
        int opened = 0, bought = 0, elsewhere = 0;
        var price = Put(new Button(() => bought++), 300, 600);
        var store = Put(new Button(() => opened++), 300, 600);
        Put(new Button(() => elsewhere++), 420, 600);
        // Runs after the counting action given to the constructor: the first click leaves 1 and
        // the store stays, the second leaves 2 and hides it. The price then lies bare for the
        // other ten taps.
        store.Clicked += () => store.Node.Active = opened < 2;
        for (int i = 0; i < 12; i++)
        {
            Tap(300, 600);
            // Four frames between taps are too few to free the place, so the price must get none
            // of these taps.
            Step(4, 1 / 60f);
        }
        Assert.Equal((2, 0), (opened, bought));
        // Being 120 to the side makes it another place, where a tap counts at once.
        Tap(420, 600);
        // Lies over the button that was just tapped, but is no button itself, so its tap comes
        // through without a wait.
        Put(Watch("piece"), 420, 600);
        Tap(420, 600);
        Assert.Equal(1, elsewhere);
        Assert.Contains("piece tap", told);
        // A little over half a second without taps here, after which the price may be bought.
        Step(31, 1 / 60f);
        Tap(300, 600);
        Assert.Equal(1, bought);
        Assert.True(price.IsLive);
    }

    [Fact]
    public void Of_their_own_kind_some_buttons_feel_every_tap()
    {
        int taken = 0, behind = 0;
        Put(new Button(() => behind++), 300, 600);
        for (int i = 0; i < 3; i++) PutAway(new Button(() => taken++) { FeelsEveryTap = true });
        PutAway(new Button());
        // The first tap removes the plain button on top. The second finds a button that feels
        // every tap, but the tap before belonged to one of another kind, so nothing is taken.
        for (int i = 0; i < 2; i++) Tap(300, 600);
        Assert.Equal(0, taken);
        Step(31, 1 / 60f);
        // Three taps take the three buttons one after another; the two left over must not reach
        // the button behind.
        for (int i = 0; i < 5; i++) Tap(300, 600);
        Assert.Equal((3, 0), (taken, behind));

        // A tap shows what lies below.
        void PutAway(Button button) => Put(button, 300, 600).Clicked += () => button.Node.Active = false;
    }

    [Fact]
    public void The_world_is_touched_by_its_shape_and_is_no_interface()
    {
        var ball = new Node("Ball", 1, 0) { new Ball() };
        Scene.Add(ball);
        ball.Scale = .5f;
        var middle = Camera.ToScreen(ball.Position);
        Assert.Same(ball, Stage.Touches.At(middle));
        Assert.Same(ball, Stage.Touches.At(Camera.ToScreen(new(1.45f, 0, 0))));
        // At scale .5 the ball's radius is .5. A point .45 to the side hits, while .4 both ways is
        // about .57 away and misses, though a square around the ball would hold it.
        Assert.Null(Stage.Touches.At(Camera.ToScreen(new(1.4f, .4f, 0))));
        Stage.Fingers.Press(0, middle);
        Step();
        Assert.False(Stage.Fingers.Active[0].StartedOverInterface);
        var cover = Put(new TouchArea(), 300, 650, 600, 1300);
        // Raises the whole canvas, so that the cover is what the second finger meets above the
        // ball.
        cover.Node.Parent!.Order = 1;
        Stage.Fingers.Press(1, middle);
        Step();
        Assert.True(Stage.Fingers.Active[1].StartedOverInterface);
    }

    [Fact]
    public void Groups_and_masks_keep_fingers_away()
    {
        var area = Put(new TouchArea(), 300, 600);
        var group = area.Node.With(new Group());
        var mask = area.Node.With(new Mask { Radius = 50 });
        // This point is 45 left of the middle and 45 above it, about 64 away, and the mask cuts it
        // off. The point straight above, 45 away, stays; inverting the mask swaps the two.
        Assert.Null(Stage.Touches.At(At(255, 555)));
        Assert.Same(area.Node, Stage.Touches.At(At(300, 555)));
        mask.Inverted = true;
        Assert.Same(area.Node, Stage.Touches.At(At(255, 555)));
        Assert.Null(Stage.Touches.At(At(300, 555)));
        mask.Enabled = false;
        group.Opacity = 0;
        // Invisible is not untouchable: at opacity 0 the area still takes fingers until
        // BlocksTouches is off.
        Assert.Same(area.Node, Stage.Touches.At(At(300, 555)));
        group.BlocksTouches = false;
        Assert.Null(Stage.Touches.At(At(300, 555)));
    }

    [Fact]
    public void Fingers_that_stay_cost_no_memory()
    {
        // Twenty columns and ten rows, in three mixed orders, give each search for the touched
        // node plenty to go through.
        for (int i = 0; i < 200; i++) Put(new Button(), 20 + i % 20 * 28, 200 + i / 20 * 60, 26, 50).Node.Order = i % 3;
        Canvas.Add(new Node("Row", Rect.Centre(300, 60)) { new Row(4), new Node("In row", Rect.Centre(50, 50)) { new Button() } });
        Press(300, 800);
        Move(310, 830);
        // Runs the same moves before counting, so that what is made once on first use isn't
        // counted.
        for (int i = 0; i < 100; i++) Move(310 + i % 7, 830);
        // The limit holds for all 100 frames together, so even one small object per frame would
        // break it.
        Assert.InRange(Memory.AllocatedBy(() =>
        {
            for (int i = 0; i < 100; i++)
            {
                Stage.Fingers.Move(0, At(310 + i % 7, 830));
                Stage.Step(1 / 60f);
            }
        }), 0, 100);
    }
}
