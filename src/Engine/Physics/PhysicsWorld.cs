using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using AetherBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine;

/// <summary>The bodies of one scene. Nodes tell where bodies are and are moved by them; whatever bodies report comes before the frame's code runs.</summary>
public sealed class PhysicsWorld
{
    private const float LongestStep = 1 / 60f;

    private readonly World world = new(new Vector2(0, -9.81f).ToAether());
    private readonly List<Body> bodies = [];
    private readonly List<(Body Body, Contact Contact)> touches = [];
    private int touchCount;

    public PhysicsWorld() => world.ContactManager.BeginContact = contact =>
    {
        if (!contact.FixtureA.IsSensor && !contact.FixtureB.IsSensor) Note(contact.FixtureA, contact.FixtureB);
        return true;
    };

    /// <summary>Units a second each second.</summary>
    public Vector2 Gravity
    {
        get => world.Gravity.ToNumerics();
        set => world.Gravity = value.ToAether();
    }

    /// <summary>The body at a point, the one nearest to the viewer if there are several; triggers don't count.</summary>
    public Body? BodyAt(Vector2 point)
    {
        Body? nearest = null;
        foreach (var body in bodies)
            if (body.Contains(point) && (nearest is null || body.Node.Position.Z < nearest.Node.Position.Z)) nearest = body;
        return nearest;
    }

    /// <summary>The first body on the straight way between two points; triggers don't count.</summary>
    public Body? FirstBetween(Vector2 from, Vector2 to)
    {
        foreach (var body in bodies) body.FollowNode();
        Body? first = null;
        world.RayCast((fixture, _, _, share) =>
        {
            if (fixture.IsSensor) return -1;
            first = ((Shape)fixture.Tag).Get<Body>();
            return share;
        }, from.ToAether(), to.ToAether());
        return first;
    }

    internal void Add(Body body, AetherBody aether)
    {
        bodies.Add(body);
        world.Add(aether);
    }

    internal void Remove(Body body, AetherBody aether)
    {
        bodies.Remove(body);
        world.Remove(aether);
    }

    internal void Step(float seconds)
    {
        if (seconds <= 0 || bodies.Count == 0) return;
        int steps = (int)MathF.Ceiling(seconds / LongestStep - .01f);
        foreach (var body in bodies) body.FollowNode();
        for (int i = 0; i < steps; i++)
        {
            world.Step(seconds / steps);
            foreach (var body in bodies) body.KeepFrozen();
        }
        foreach (var body in bodies) body.MoveNode();
        Report();
    }

    /// <summary>Notes for both bodies that they have met; they hear of it when the step is over.</summary>
    private void Note(Fixture a, Fixture b)
    {
        var (one, other) = ((Shape)a.Tag, (Shape)b.Tag);
        float speed = (a.Body.LinearVelocity - b.Body.LinearVelocity).Length();
        int number = ++touchCount;
        touches.Add((one.Get<Body>()!, new(number, one, other, speed)));
        touches.Add((other.Get<Body>()!, new(number, other, one, speed)));
        if (a.Body.BodyType == BodyType.Dynamic && b.Body.BodyType == BodyType.Dynamic) Unbalance(a.Body, b.Body, number);
    }

    /// <summary>Numbers have no draught: round things that land exactly on each other would stand as a tower for ever.</summary>
    private static void Unbalance(AetherBody a, AetherBody b, int number)
    {
        const float Exact = .02f, Push = .15f;
        var way = a.Position - b.Position;
        if (MathF.Abs(way.X) > Exact * MathF.Abs(way.Y)) return;
        var upper = way.Y > 0 ? a : b;
        upper.LinearVelocity += new Vector2(number % 2 == 0 ? Push : -Push, 0).ToAether();
    }

    private void Report()
    {
        for (int i = 0; i < touches.Count; i++)
            if (touches[i].Body.IsLive) touches[i].Body.Report(touches[i].Contact);
        touches.Clear();
        // Whoever is told may hide bodies, so the list can shrink meanwhile.
        for (int i = bodies.Count - 1; i >= 0; i--)
            if (i < bodies.Count) bodies[i].ReportVisitors();
    }
}
