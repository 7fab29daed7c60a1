/*
 * Checks how bodies fall, rest, touch and are found in a small jar. The jar joins the scene in the
 * constructor, so it stands before each test begins; Drop adds balls to it and Run lets time pass
 * in whole frames. The floor's top is at -4.5 and the walls' inner sides at 2.75 left and right,
 * and most expected numbers follow from these: a ball of radius .4 rests with its centre at -4.1.
 */
using System.Numerics;

namespace Engine.Tests;

public class BodyTests : StageFixture
{
    private readonly Node jar = new("Jar")
    {
        new Node("Floor", 0, -5) { new BoxShape(12, 1), new Body(BodyKind.Fixed) },
        new Node("Left", -3, 0) { new BoxShape(.5f, 12), new Body(BodyKind.Fixed) },
        new Node("Right", 3, 0) { new BoxShape(.5f, 12), new Body(BodyKind.Fixed) },
    };

    public BodyTests() => Scene.Add(jar);

    private Body Drop(float x, float y, float radius = .4f, float scale = 1)
    {
        var body = new Body();
        var node = new Node("Ball", x, y) { new CircleShape(radius), body };
        // Set before the node joins the scene, so the body starts at its final size.
        node.Scale = scale;
        Scene.Add(node);
        return body;
    }

    /// <summary>
    /// Rounds to whole frames: .3 seconds at 1/60 are 18 steps, and 1/60 is a single one.
    /// </summary>
    private void Run(float seconds, float frame = 1 / 60f) => Step((int)MathF.Round(seconds / frame), frame);

    [Theory]
    [InlineData(30, .42f, .4f, 1 / 30f)]
    [InlineData(30, .42f, .05f, 1 / 60f)]
    [InlineData(14, .75f, .05f, 1 / 60f)]
    public void A_jar_full_of_balls_truly_comes_to_rest(int count, float radius, float restsBelow, float frame)
    {
        // Rows of five from x -2 to 2, each row one higher. The shift of .01 per ball keeps
        // columns from standing exactly upright, and the radii vary by 1, 1.15 and 1.3.
        var balls = Enumerable.Range(0, count).Select(i => Drop(i % 5 - 2 + i * .01f, 1 + i / 5, radius * (1 + i % 3 * .15f))).ToList();
        Run(8, frame);
        Assert.All(balls, b => Assert.InRange(b.Speed, 0, restsBelow));
        var places = balls.Select(b => b.Node.Position).ToList();
        Run(2, frame);
        // A low speed alone could hide a slow creep, so the places are compared again after two
        // more seconds.
        Assert.All(balls.Zip(places), b => Assert.InRange(Vector3.Distance(b.First.Node.Position, b.Second), 0, .01f));
        Assert.All(balls, b => Assert.InRange(b.Node.Position.Y, -4.5f + radius - .05f, 4));
        // At least one ball must lie on the floor itself, which a pile stuck between the walls
        // would fail.
        Assert.Contains(balls, b => b.Node.Position.Y < -4.4f + radius);
    }

    [Fact]
    public void Balls_dropped_at_one_place_dont_stand_on_each_other()
    {
        var balls = new List<Body>();
        for (int i = 0; i < 5; i++)
        {
            balls.Add(Drop(0, 3));
            Run(1);
        }
        Run(4);
        // Five balls .8 wide fit side by side into 5.5. One standing straight on another would
        // have its centre at -3.3, the very top of this range, and a third at -2.5.
        Assert.All(balls, static ball => Assert.InRange(ball.Node.Position.Y, -4.2f, -3.3f));
    }

    [Fact]
    public void Both_bodies_hear_of_a_touch_once_with_its_speed()
    {
        var heard = new List<Contact>();
        var falling = Drop(0, 2);
        falling.Touched += heard.Add;
        var floor = jar.Find("Floor")!.Get<Body>()!;
        floor.Touched += heard.Add;
        Run(3);
        // One for each body: the three seconds after the fall must bring no second touch.
        Assert.Equal(2, heard.Count);
        Assert.Equal(heard[0].Number, heard[1].Number);
        // Sorted and then reversed, so it doesn't matter which body heard first. Each contact
        // names the other body.
        Assert.Equal(["Floor", "Ball"], heard.Select(c => c.Other.Node.Name).Order().Reverse());
        // From 2 down to where a ball of .4 meets the floor at -4.5.
        Assert.Equal(MathF.Sqrt(2 * 9.81f * 6.1f), heard[0].Speed, .3f);
    }

    [Fact]
    public void Code_holds_a_ball_lets_it_go_and_takes_its_collider_away()
    {
        var held = Drop(0, 0);
        held.Kind = BodyKind.Led;
        held.Get<CircleShape>()!.Enabled = false;
        Run(.5f);
        Assert.Equal(Vector3.Zero, held.Node.Position);
        held.Node.Position = new(1, 1, 2);
        // Set free with its shape still off, so the ball falls through the floor.
        held.Kind = BodyKind.Free;
        Run(3);
        Assert.True(held.Node.Position.Y < -10);
        held.Get<CircleShape>()!.Enabled = true;
        // The fall left a high speed, which the ball would otherwise carry into its second drop.
        held.Velocity = default;
        held.Node.Position = new(1, 1, 2);
        Run(3);
        Assert.Equal(-4.1f, held.Node.Position.Y, .05f);
        Assert.Equal(2, held.Node.Position.Z);
    }

    [Fact]
    public void A_frozen_ball_carries_others_and_one_frozen_sideways_falls_straight()
    {
        var frozen = Drop(0, 0);
        frozen.Frozen = Freeze.All;
        var rider = Drop(0, 2);
        rider.Frozen = Freeze.X | Freeze.Turn;
        Run(2);
        Assert.Equal(Vector3.Zero, frozen.Node.Position);
        Assert.Equal(0, rider.Node.Position.X);
        // Two radii of .4 above the frozen ball at 0.
        Assert.Equal(.8f, rider.Node.Position.Y, .05f);
        frozen.Frozen = Freeze.None;
        Run(3);
        Assert.True(frozen.Node.Position.Y < -4);
    }

    [Fact]
    public void A_growing_ball_pushes_its_neighbour_away()
    {
        var grows = Drop(0, -4.1f);
        // Starts .02 clear of the other ball, whose radius then grows from .4 to .8 in 30 frames.
        // At the end the centres must be about 1.2 apart.
        var neighbour = Drop(.82f, -4.1f);
        Run(1);
        for (int i = 0; i < 30; i++)
        {
            grows.Node.Scale += 1 / 30f;
            Run(1 / 60f);
        }
        Run(2);
        float apart = Vector3.Distance(grows.Node.Position, neighbour.Node.Position);
        Assert.InRange(apart, 1.18f, 3);
        Assert.Equal(-4.5f + .8f, grows.Node.Position.Y, .05f);
    }

    [Fact]
    public void A_trigger_tells_who_comes_stays_and_goes_even_if_it_vanishes()
    {
        var heard = new List<string>();
        var zone = new Body(BodyKind.Fixed);
        // Reaches from -5 to -3 and overlaps the fixed floor and walls, which must not be told as
        // comers.
        Scene.Add(new Node("Zone", 0, -4) { new BoxShape(6, 2) { IsTrigger = true }, zone });
        zone.Entered += _ => heard.Add("in");
        zone.Left += _ => heard.Add("out");
        int stayed = 0;
        zone.Stayed += _ => stayed++;
        var ball = Drop(0, 0);
        // Falls about .44 in this time, while the ball's lower edge needs 2.6 to reach the zone.
        Run(.3f);
        Assert.Empty(heard);
        Run(4);
        Assert.True(stayed > 100);
        ball.Node.Active = false;
        Run(.1f);
        Assert.Equal(["in", "out"], heard);
    }

    [Fact]
    public void A_resting_pile_leaves_nothing_behind()
    {
        for (int i = 0; i < 10; i++) Drop(i % 4 - 1.5f, i);
        Run(5);
        Assert.InRange(AllocatedInFrames(), 0, 1000);
    }

    [Fact]
    public void Bodies_are_found_by_a_point_and_along_a_way()
    {
        var ball = Drop(1, 0, scale: 2);
        // Scale 2 makes the radius .8, so the ball covers x .2 to 1.8 at this height: 1.7 is in, 0
        // is out.
        Assert.Same(ball, Scene.Physics.BodyAt(new(1.7f, 0)));
        Assert.Null(Scene.Physics.BodyAt(new(0, 0)));
        Assert.Same(ball, Scene.Physics.FirstBetween(new(1, 4), new(1, -10)));
        Assert.Equal("Floor", Scene.Physics.FirstBetween(new(0, 4), new(0, -10))!.Node.Name);
        ball.Node.Position = new(0, 0, 0);
        // No frame passes after the move, so the search must see the new place at once.
        Assert.Same(ball, Scene.Physics.FirstBetween(new(0, 4), new(0, -10)));
    }
}
