/*
 * Checks how an Animator plays a Choreography: which state it is in, what its clips do to nodes
 * and numbers, and which operations they call on components. Each test gets a fresh node with a
 * Mole, an animator and an icon below it, sets states off with Fire, Set or Play and moves the
 * clock with Step. A plain Step lasts .1 s, so times in the clips can be counted in steps. Several
 * tests hide the node midway, since that ends clips by another path than time does.
 */
namespace Engine.Tests;

public class AnimatorTests : StageFixture
{
    /// <summary>
    /// Takes the calls that clips make by name and writes them down in order, so that a test can
    /// compare what came and how often.
    /// </summary>
    public sealed class Mole : Component
    {
        public readonly List<string> Heard = [];
        public float Fill { get; set; } = .5f;
        public void Gone() => Heard.Add("gone");
        public void Sound(string name) => Heard.Add(name);
        /// <summary>
        /// The clips give only the number, so this also checks that a parameter left out takes its
        /// default.
        /// </summary>
        public void Card(int number, bool isLoud = false) => Heard.Add($"card {number}");
    }

    /// <summary>
    /// One choreography serves the animators of these tests, so playing must not change it. In
    /// Hide, the sound is a cue at .3 s, while Gone has no time of its own and comes at the clip's
    /// end.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Idle")
        .On("Popup", new Clip().Y(0, -80).Y(.4f, 0, EaseFunc.Linear))
        .On("Hide", new Clip().Y(.4f, -80).Cue(nameof(Mole.Sound), .3f, "plop").Call(nameof(Mole.Gone)))
        .On("Reveal", new Clip().Call(nameof(Mole.Card), .1f, 2).Lasting(.3f)).Then("Idle")
        .On("Spin", new Clip().Turn(.5f, 90).Call(nameof(Mole.Gone), .25f).Lasting(.5f).Loop())
        .While("Low", new Clip().Of("Icon").ScaleX(0, 2).Number<Mole>(nameof(Mole.Fill), 0, 0));

    private readonly Mole mole = new();
    private readonly Animator animator = new(Moves);
    /// <summary>
    /// A Mole of its own, so that Low changes the icon's Fill while calls are heard by the Mole
    /// beside the animator.
    /// </summary>
    private readonly Node icon = new("Icon") { new Mole() };
    private readonly Node node;

    public AnimatorTests() => Scene.Add(node = new Node("Mole", 10, 20) { mole, animator, icon });

    [Theory]
    [InlineData("runs to its end", "plop gone")]
    [InlineData("is cut short", "gone")]
    [InlineData("is hidden", "gone")]
    [InlineData("is hidden before it begins", "gone")]
    [InlineData("is begun at its end", "gone")]
    [InlineData("is very fast", "plop gone")]
    public void What_the_game_waits_for_comes_once_however_a_clip_ends(string way, string heard)
    {
        // At this speed a single step passes the whole clip, and both the cue and the call must
        // still come.
        if (way == "is very fast") animator.Speed = 200;
        // Begun at its end, the clip has the cue behind it, so only the call is due.
        if (way == "is begun at its end") animator.Base.Play("Hide", 1);
        else animator.Fire("Hide");
        if (way == "is hidden before it begins") node.Active = false;
        Step();
        // After .1 s the cue at .3 s hasn't come and is dropped, but the call is still owed and
        // made.
        if (way == "is cut short") animator.Fire("Popup");
        if (way == "is hidden") node.Active = false;
        Step(8);
        // Shown again and run on, the animator must not make the call a second time.
        node.Active = true;
        Step(8);
        Assert.Equal(heard, string.Join(' ', mole.Heard));
    }

    [Fact]
    public void A_repeating_clip_calls_in_each_round_and_owes_nothing_when_it_ends()
    {
        animator.Fire("Spin");
        // 1.2 s hold calls at .25 and .75 s; the third would come at 1.25 s, and cutting the loop
        // off must not bring it early.
        Step(12);
        Assert.Equal(2, mole.Heard.Count);
        animator.Fire("Popup");
        Step(5);
        Assert.Equal(2, mole.Heard.Count);
    }

    [Fact]
    public void A_loop_that_has_run_for_twelve_days_moves_like_a_new_one()
    {
        const float Seconds = 2, TwelveDays = 12 * 24 * 3600;
        var swings = new Choreography().Start("Swing", new Clip().Turn(0, 0).Turn(Seconds / 2, 60).Turn(Seconds, 0).Loop());
        Animator young = new(swings), old = new(swings);
        Scene.Add(new Node("Young") { young });
        Scene.Add(new Node("Old") { old });
        // Twelve days are 518400 whole rounds, so both begin at the same point of the swing. A
        // float of that many seconds moves in steps of 1/16 s, and adding 1/60 s to it would
        // change nothing.
        old.Base.Play("Swing", from: TwelveDays / Seconds);
        for (int frame = 0; frame < 200; frame++)
        {
            Step(seconds: 1 / 60f);
            Assert.Equal(young.Node.Angle, old.Node.Angle, .01f);
        }
    }

    [Fact]
    public void Values_reach_the_operation_and_the_next_state_follows()
    {
        animator.Fire("Reveal");
        // After .2 s the call at .1 s has come, but the clip lasts .3 s; three more steps take it
        // past its end and on to Idle.
        Step(2);
        Assert.Equal(["card 2"], mole.Heard);
        Assert.Equal("Reveal", animator.State);
        Step(3);
        Assert.Equal("Idle", animator.State);
    }

    private IEnumerator<Wait> HideThen(List<string> heard)
    {
        // The routine rests here until the clip has ended or its animator is hidden.
        yield return animator.Perform("Hide");
        heard.Add("on");
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(2, true)]
    public void A_routine_waits_for_a_clip_and_goes_on_when_the_animator_is_hidden(int frames, bool isHidden)
    {
        var waiter = Scene.Roots[0].With(new Mole());
        // The routine runs on a node of its own, so hiding the animator's node doesn't stop the
        // routine itself.
        var other = new Node("Waiter") { new Mole() };
        Scene.Add(other);
        other.Get<Mole>()!.Run(HideThen(waiter.Heard));
        Step(2);
        Assert.DoesNotContain("on", waiter.Heard);
        if (isHidden) node.Active = false;
        Step(frames);
        Assert.Contains("on", waiter.Heard);
    }

    [Fact]
    public void Clips_move_a_node_from_where_code_places_it()
    {
        animator.Fire("Popup");
        Step(2);
        // Halfway through .4 s the clip is at -40, added to the 20 where the node was placed.
        Assert.Equal(20 - 40, node.LocalPosition.Y, .01f);
        // Code may move the node while a clip plays: the new 100 becomes the base, and the clip's
        // -20 at .3 s gives 80.
        node.LocalPosition = new(10, 100, 0);
        Step();
        Assert.Equal(100 - 20, node.LocalPosition.Y, .01f);
        Step();
        Assert.Equal(100, node.LocalPosition.Y, .01f);
    }

    [Fact]
    public void Two_animators_on_one_node_add_up_and_leave_it_as_it_was()
    {
        var clip = new Clip().Scale(0, .5f).Scale(.3f, .5f).Scale(.4f, 1);
        node.Scale = 2;
        animator.Base.Play("Popup");
        node.Play(clip);
        node.With(new Animator(new Choreography().On("Big", new Clip().Scale(0, 3).Lasting(.5f)).Then("Idle"))).Fire("Big");
        Step();
        // The scales multiply: 2 * .5 * 3 = 3. Once all clips are over, the node's own 2 must be
        // left without drift.
        Assert.Equal(3, node.Scale, .01f);
        Step(20);
        Assert.Equal(2, node.Scale, .01f);
        Assert.Equal(20, node.LocalPosition.Y, .01f);
    }

    [Fact]
    public void Hidden_it_forgets_everything_and_rests_when_shown_again()
    {
        animator.Set("Low", true);
        Step(2);
        Assert.Equal("Low", animator.State);
        Assert.Equal(2, icon.LocalScale.X);
        node.Active = false;
        // Neither the trigger nor the flag may outlast the time it was hidden, though both are set
        // during it.
        animator.Fire("Popup");
        animator.Set("Low", true);
        node.Active = true;
        // The icon is back at rest as soon as the node is shown, before any step.
        Assert.Equal(1, icon.LocalScale.X);
        Step(2);
        Assert.Equal("Idle", animator.State);
        Assert.False(animator.Flag("Low"));
    }

    [Fact]
    public void Told_to_it_keeps_its_state_while_hidden()
    {
        animator.KeepsState = true;
        animator.Set("Low", true);
        Step();
        node.Active = false;
        // With KeepsState the trigger waits while the node is hidden and is taken up in the first
        // step after.
        animator.Fire("Popup");
        node.Active = true;
        Assert.Equal("Low", animator.State);
        Step();
        Assert.Equal("Popup", animator.State);
    }

    [Fact]
    public void What_the_next_clip_leaves_alone_goes_back_to_rest()
    {
        animator.Set("Low", true);
        Step();
        animator.Set("Low", false);
        Step(3);
        Assert.Equal(1, icon.LocalScale.X);
        Assert.Equal(.5f, icon.Get<Mole>()!.Fill);
        // Going back to rest happens once; if the animator went on writing .5, it would undo what
        // code sets here.
        icon.Get<Mole>()!.Fill = .8f;
        Step();
        Assert.Equal(.8f, icon.Get<Mole>()!.Fill);
    }

    [Fact]
    public void The_last_of_two_triggers_wins_unless_the_topmost_shall()
    {
        var clip = new Clip().Lasting(1);
        Choreography Two() => new Choreography().On("A", clip).On("B", clip);
        var last = node.With(new Animator(Two()));
        var top = node.With(new Animator(Two().TopFirst()));
        foreach (var both in new[] { last, top })
        {
            // Fired against the order of the list, so A wins in both, as the last trigger in one
            // and as the topmost state in the other.
            both.Fire("B");
            both.Fire("A");
            both.Refresh();
        }
        Assert.Equal(("A", "A"), (last.State, top.State));
        foreach (var both in new[] { last, top })
        {
            both.Fire("A");
            both.Fire("B");
            both.Refresh();
            // A second refresh shows that the losing trigger is used up and doesn't change the
            // state later.
            both.Refresh();
        }
        Assert.Equal(("B", "A"), (last.State, top.State));
    }

    public sealed class Chain : Component
    {
        /// <summary>
        /// Called by the clip First, this starts another state while the animator is still making
        /// the calls of the old one.
        /// </summary>
        public void GoOn() => Get<Animator>()!.Perform("Second");
    }

    [Fact]
    public void The_end_of_a_clip_may_set_off_the_next_at_once()
    {
        var chained = new Animator(new Choreography().On("First", new Clip().Call(nameof(Chain.GoOn), .1f)).On("Second", new Clip().Lasting(1)).On("Third", new Clip().Lasting(1)));
        Scene.Add(new Node("Chain") { new Chain(), chained });
        chained.Fire("First");
        Step(2);
        Assert.Equal("Second", chained.State);
        chained.Fire("First");
        chained.Fire("Third");
        Step();
        // Cut off, the first still asks for what must follow it.
        Assert.Equal("Second", chained.State);
    }

    [Fact]
    public void Leaving_a_state_is_told_also_when_the_node_is_hidden()
    {
        var left = new List<string>();
        animator.Left += left.Add;
        animator.Fire("Popup");
        Step();
        node.Active = false;
        // Popup ends by hiding and not by a next state, and must be told all the same.
        Assert.Equal(["Idle", "Popup"], left);
    }

    [Fact]
    public void A_layer_on_top_pulls_as_far_as_its_weight_says()
    {
        var layered = new Node("Layered")
        {
            new Animator(new Choreography().Start("Stand", new Clip().X(0, 10)).Layer("Hover", .5f).Start("Float", new Clip().X(0, 20).X(1, 40, EaseFunc.Linear))),
        };
        Scene.Add(layered);
        // The base says 10 and the layer 20; at weight .5 the node goes half the way, to 15.
        Assert.Equal(15, layered.LocalPosition.X, .01f);
        var hover = layered.Get<Animator>()!.Layer("Hover")!;
        hover.Restart(.5f);
        layered.Get<Animator>()!.Refresh();
        // Half a second in, the layer is at 30, so the node stands at 10 + (30 - 10) * .5 = 20.
        Assert.Equal(20, layered.LocalPosition.X, .01f);
        hover.Weight = 0;
        Step();
        Assert.Equal(10, layered.LocalPosition.X, .01f);
    }

    /// <summary>Shows its layers as numbers by name, each part a little later than the last, instead of moving nodes.</summary>
    private sealed class Face(Choreography acting) : Animator(acting)
    {
        public readonly Dictionary<string, float> Numbers = [];

        protected override void Pose()
        {
            // The delay follows from how many numbers are held at that moment: with a single track
            // none at first and .1 s from then on. The last value is handed to the track as the
            // one to start from.
            foreach (var layer in Layers)
                foreach (var track in layer.Clip.Tracks)
                    Numbers[track.Number!] = track.At(layer.Clip.Within(layer.Time - .1f * Numbers.Count), Numbers.GetValueOrDefault(track.Number!));
        }
    }

    [Fact]
    public void A_player_of_its_own_needs_only_the_layers()
    {
        // The key lies at 1 s and its change takes only the .4 s before, so nothing moves until .6
        // s.
        var smile = new Clip().Add(Channel.Number, new(1, 10, EaseFunc.Linear, Within: .4f), "smile");
        var face = new Face(new Choreography().TopFirst().On("Smile", smile));
        Scene.Add(new Node("Face") { face });
        face.Fire("Smile");
        Step(6);
        Assert.Equal(0, face.Numbers["smile"], .01f);
        Step(10);
        Assert.Equal(10, face.Numbers["smile"]);
    }

    [Fact]
    public void Playing_leaves_nothing_behind()
    {
        // Spin loops, so clips are still playing while the memory is measured.
        animator.Fire("Spin");
        animator.Set("Low", true);
        node.Play(Motions.Nod);
        // The calls of each round take a little.
        Assert.InRange(AllocatedInFrames(), 0, 2000);
    }

    [Fact]
    public void A_choreography_is_read_from_json()
    {
        var read = node.With(new Animator(Choreography.Parse("""
            {
              "Base": {
                "Hidden": { "start": true, "keys": { "Icon/opacity": [[0, 0]] } },
                "Show": { "on": "Show", "keys": { "Icon/opacity": [[0.2, 1, "Linear"]], "Icon/Mole.Fill": [[0, 1]] }, "calls": [[0.1, "Card", 7]], "then": "Pulse" },
                "Pulse": { "keys": { "scale": [[0.1, 1.2, "BackEaseOut"], [0.2, 1]] }, "loop": 0 }
              },
              "Badge": { "Low": { "while": "Energy<30", "keys": { "turn": [[0, 4]] } } }
            }
            """)));
        // Hidden is the start state and applies at once; the icon was built without a Fade.
        Assert.Equal(0, icon.Get<Fade>()!.Opacity);
        read.Set("Energy", 31);
        read.Fire("Show");
        Step();
        // Half of the .2 s are over, so the opacity is halfway from 0 to 1.
        Assert.Equal(.5f, icon.Get<Fade>()!.Opacity, .01f);
        Assert.Equal(1, icon.Get<Mole>()!.Fill);
        Assert.Equal(["card 7"], mole.Heard);
        Step();
        // Each layer has a state of its own: the base has gone on to Pulse, while 31 isn't below
        // 30 and Badge stays idle.
        Assert.Equal(("Pulse", "Idle"), (read.State, read.Layer("Badge")!.State));
        read.Set("Energy", 20);
        Step();
        Assert.Equal(4, node.Angle, .01f);
    }

    private sealed class Entrance : Component
    {
        protected override void OnEnable() => Node.Children[0].Play(Motions.Drop);
    }

    [Fact]
    public void A_panel_drops_in_each_time_it_is_shown()
    {
        var panel = new Node("Panel");
        var popup = new Node("Popup") { new Entrance(), panel };
        Scene.Add(popup);
        for (int i = 0; i < 2; i++)
        {
            // The drop must place the panel at 40 on being shown, before any step, or it would be
            // seen at rest first. The second round checks that a repeat starts from the same
            // place.
            Assert.Equal(40, panel.LocalPosition.Y);
            Step(10);
            Assert.Equal(0, panel.LocalPosition.Y);
            popup.Active = false;
            popup.Active = true;
        }
    }
}
