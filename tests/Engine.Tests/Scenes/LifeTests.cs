/*
 * Checks when components are created, enabled, started, updated and destroyed, and when the stage
 * makes and ends the objects it shares. Tellers write each call into one list, and Heard hands
 * that list over and empties it, so each check sees only what came since the last. The failing
 * classes and listeners throw on purpose, to show that the others still get their turn.
 */
namespace Engine.Tests;

public class LifeTests : StageFixture
{
    private readonly List<string> heard = [];

    private sealed class Teller(List<string> heard, string name, int order = 0) : Component, IUpdated, ILateUpdated
    {
        /// <summary>
        /// Lower numbers are created first, even when the node lies deeper in the tree.
        /// </summary>
        public override int CreationOrder => order;
        protected override void OnCreate() => heard.Add($"{name} create");
        protected override void OnEnable() => heard.Add($"{name} enable");
        protected override void OnStart() => heard.Add($"{name} start");
        public void Update() => heard.Add($"{name} update");
        public void LateUpdate() => heard.Add($"{name} late");
        protected override void OnDisable() => heard.Add($"{name} disable");
        protected override void OnDestroy() => heard.Add($"{name} destroy");
    }

    private string[] Heard()
    {
        string[] lines = [.. heard];
        heard.Clear();
        return lines;
    }

    [Fact]
    public void A_scene_creates_all_its_components_in_their_order_before_any_starts()
    {
        Stage.Scenes.Register("Two", scene => scene.Add(new Node("A") { new Teller(heard, "a"), new Node("B") { new Teller(heard, "b", order: -1) } }));
        Stage.Scenes.Load("Two");
        Step(2);
        // Create and enable come as a pair for each component, and no start comes before the last
        // pair. Only one of the two frames after Load has updates.
        Assert.Equal(["b create", "b enable", "a create", "a enable", "b start", "a start", "b update", "a update", "b late", "a late"], Heard());
    }

    [Fact]
    public void What_is_inactive_is_not_created_until_first_shown()
    {
        var hidden = new Node("Hidden") { new Teller(heard, "x") };
        hidden.Active = false;
        Scene.Add(hidden);
        Step();
        Assert.Empty(Heard());
        hidden.Active = true;
        // No Step is needed: showing the node creates and enables at once, and hiding it disables
        // at once.
        Assert.Equal(["x create", "x enable"], Heard());
        hidden.Active = false;
        Assert.Equal(["x disable"], Heard());
    }

    [Fact]
    public void A_destroyed_node_is_found_until_the_frame_ends_and_disabled_before_its_end()
    {
        var node = new Node("Leaving") { new Teller(heard, "x") };
        Scene.Add(node);
        Step();
        // Throws away the lines of the first frame, so that only the leaving is compared below.
        Heard();
        node.Destroy();
        Assert.Same(node, Scene.Find("Leaving"));
        Assert.False(node.IsGone);
        Step();
        // The node still gets one full frame of updates after Destroy and goes only at its end.
        Assert.Equal(["x update", "x late", "x disable", "x destroy"], Heard());
        Assert.Null(Scene.Find("Leaving"));
        Assert.True(node.IsGone);
    }

    [Fact]
    public void One_failing_component_does_not_stop_the_others()
    {
        Scene.Add(new Node("Bad") { new Failing() });
        Scene.Add(new Node("Good") { new Teller(heard, "x") });
        Step();
        Assert.Contains("x update", Heard());
    }

    [Fact]
    public void One_failing_listener_does_not_keep_a_scene_from_the_others()
    {
        // Subscribed first, so its exception comes before the second listener has had its turn.
        Stage.Scenes.Loaded += static _ => throw new InvalidOperationException("on purpose");
        Stage.Scenes.Loaded += heard.Add;
        Stage.Scenes.Register("Two", static _ => { });
        Stage.Scenes.Load("Two");
        Step(2);
        Assert.Equal(["Two"], Heard());
    }

    [Fact]
    public void Threads_share_the_only_one_of_its_kind_and_wait_for_no_other()
    {
        Task.Run(Stage.One<Slow>, TestContext.Current.CancellationToken);
        // Waits until the constructor of Slow is under way on the other thread and holds there.
        Slow.HasBegun.Wait(TestContext.Current.CancellationToken);
        // Has to return while Slow is still being made. If it waited for Slow, MayEnd would stay
        // unset until the five seconds ran out, and WasInTime would be false.
        Stage.One<List<string>>();
        Slow.MayEnd.Set();
        // Joins the object already being made rather than making another, so Made stays 1.
        Stage.One<Slow>();
        Assert.Equal((1, true), (Slow.Made, Slow.WasInTime));
    }

    private sealed class Slow
    {
        /// <summary>
        /// Static, so both stay set once used: a second test could not share this class.
        /// </summary>
        public static readonly ManualResetEventSlim HasBegun = new(), MayEnd = new();
        public static int Made;

        public Slow()
        {
            Made++;
            HasBegun.Set();
            WasInTime = MayEnd.Wait(TimeSpan.FromSeconds(5));
        }

        public static bool WasInTime { get; private set; }
    }

    [Fact]
    public void A_stage_ends_only_after_what_is_being_made_for_it()
    {
        var stage = new Stage(new Screen(60, 130));
        stage.Prepare<SlowReader>();
        stage.Dispose();
        Assert.True(SlowReader.HasFoundItsStage);
    }

    private sealed class SlowReader
    {
        public static bool HasFoundItsStage { get; private set; }

        public SlowReader()
        {
            // Gives Dispose time to be called meanwhile. A stage that didn't wait would be gone
            // when the next line asks for it.
            Thread.Sleep(50);
            HasFoundItsStage = Stage.IsRunning;
        }
    }

    private sealed class Failing : Component, IUpdated
    {
        protected override void OnCreate() => throw new InvalidOperationException("on purpose");
        public void Update() => throw new InvalidOperationException("on purpose");
    }
}
