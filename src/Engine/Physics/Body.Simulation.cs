/*
 * Ties the node to a body of the physics library and carries transforms both ways. FollowNode
 * hands the node's place, turn and shapes to the simulation when they have changed, and MoveNode
 * writes back what the simulation has moved. The seen fields hold the node's last known state and
 * the settled ones the simulated body's, so each direction can skip what hasn't changed. Enabling
 * joins the scene's physics world and disabling leaves it.
 */
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using AetherBody = nkast.Aether.Physics2D.Dynamics.Body;
using AetherCircle = nkast.Aether.Physics2D.Collision.Shapes.CircleShape;
using AetherPolygon = nkast.Aether.Physics2D.Collision.Shapes.PolygonShape;
using Vector2 = nkast.Aether.Physics2D.Common.Vector2;
using Vector3 = System.Numerics.Vector3;

namespace Engine;

public sealed partial class Body
{
    private const float Density = 1;

    private readonly AetherBody aether = new() { LinearDamping = .02f, AngularDamping = .5f };
    private readonly Dictionary<Shape, Fixture> fixtures = [];
    private PhysicsWorld? world;
    private Vector3 seenPosition, seenScale;
    private Vector2 settledPosition;
    private float seenTurn, settledTurn;

    protected override void OnEnable()
    {
        world = Node.Scene!.Physics;
        // NaN equals nothing, so FollowNode is sure to place the body, even if the node hasn't
        // moved since it was last enabled.
        seenPosition = new(float.NaN);
        world.Add(this, aether);
        ApplyKind();
        FollowNode();
    }

    protected override void OnDisable()
    {
        // Clears speed and forces, so that a body enabled again starts from rest.
        aether.ResetDynamics();
        world!.Remove(this, aether);
        world = null;
        // Left isn't raised for these; whoever is still inside after enabling counts as entered
        // anew.
        visitors.Clear();
    }

    /// <summary>Takes over what code has done to the node and its shapes.</summary>
    internal void FollowNode()
    {
        bool isReshaped = FollowShapes();
        var position = Node.Position;
        float turn = WorldTurn(Node);
        // A changed shape places and wakes the body too, even where the node stands still.
        if (!isReshaped && position == seenPosition && turn == seenTurn) return;
        (seenPosition, seenTurn) = (position, turn);
        aether.SetTransform(new Vector2(position.X, position.Y), turn);
        aether.Awake = true;
    }

    internal void MoveNode()
    {
        if (kind == BodyKind.Fixed || (aether.Position == settledPosition && aether.Rotation == settledTurn)) return;
        (settledPosition, settledTurn) = (aether.Position, aether.Rotation);
        // The simulation is flat, so the depth comes from the node. What the node then reads back
        // is kept as seen, or FollowNode would take this move for one made by code.
        Node.Position = new(settledPosition.X, settledPosition.Y, seenPosition.Z);
        // The angle is relative to the parent and in degrees: a body at 90 under a parent at 30
        // gives 60.
        Node.Angle = (settledTurn - (Node.Parent is { } parent ? WorldTurn(parent) : 0)) * 180 / MathF.PI;
        (seenPosition, seenTurn) = (Node.Position, WorldTurn(Node));
    }

    /// <summary>A body that is held in one direction only slides along the other.</summary>
    internal void KeepFrozen()
    {
        // Goes on only when exactly one of the two directions is held; with both, ApplyKind has
        // made the body kinematic.
        if ((frozen & (Freeze.X | Freeze.Y)) is not (Freeze.X or Freeze.Y) || kind != BodyKind.Free) return;
        var (velocity, position) = (aether.LinearVelocity, aether.Position);
        if (frozen.HasFlag(Freeze.X)) (velocity.X, position.X) = (0, seenPosition.X);
        else (velocity.Y, position.Y) = (0, seenPosition.Y);
        aether.LinearVelocity = velocity;
        aether.SetTransformIgnoreContacts(ref position, aether.Rotation);
    }

    private void ApplyKind()
    {
        bool isHeld = frozen.HasFlag(Freeze.X | Freeze.Y);
        // A free body held in both directions becomes kinematic, so that contacts can't push it;
        // held in one, it stays dynamic and KeepFrozen does the rest.
        var type = kind switch
        {
            BodyKind.Fixed => BodyType.Static,
            BodyKind.Free when !isHeld => BodyType.Dynamic,
            _ => BodyType.Kinematic,
        };
        if (aether.BodyType != type) aether.BodyType = type;
        aether.FixedRotation = frozen.HasFlag(Freeze.Turn);
        // A kinematic body would go on at the speed it had, so it is stopped here.
        if (kind == BodyKind.Free && isHeld) aether.ResetDynamics();
        aether.Awake = true;
    }

    private bool FollowShapes()
    {
        bool isChanged = false, isScaled = !IsSame(Node.WorldScale.X, seenScale.X) || !IsSame(Node.WorldScale.Y, seenScale.Y);
        if (isScaled) seenScale = Node.WorldScale;
        for (int i = 0; i < Node.Components.Count; i++)
        {
            if (Node.Components[i] is not Shape shape) continue;
            fixtures.TryGetValue(shape, out var fixture);
            // A fixture stays while its shape is live, the scale holds and, for a circle, the
            // radius does.
            if (fixture is not null && shape.IsLive && !isScaled && (fixture.Shape is not AetherCircle circle || IsSame(circle.Radius, shape.WorldRadius))) continue;
            if (fixture is null && !shape.IsLive) continue;
            // A fixture is replaced, not altered; a shape that is no longer live only loses its
            // own.
            if (fixture is not null) aether.Remove(fixture);
            fixtures.Remove(shape);
            if (shape.IsLive) fixtures[shape] = Add(shape);
            isChanged = true;
        }
        return isChanged;
    }

    private Fixture Add(Shape shape)
    {
        // The tag leads from a fixture back to its shape, which ReportVisitors relies on.
        var fixture = aether.CreateFixture(Aether(shape));
        (fixture.Tag, fixture.IsSensor, fixture.Friction, fixture.Restitution) = (shape, shape.IsTrigger, Friction, Bounce);
        return fixture;
    }

    /// <summary>The shape as seen from the unturned node, in units of the world.</summary>
    private nkast.Aether.Physics2D.Collision.Shapes.Shape Aether(Shape shape)
    {
        // Takes the node's turn out, as the body's transform adds it again: with the node at (10,
        // 0) turned by 90 degrees, a corner at (10, 2) becomes (2, 0).
        var (sin, cos) = MathF.SinCos(-WorldTurn(Node));
        var centre = Node.Position;
        var corners = new Vertices();
        foreach (var corner in shape.Corners)
        {
            float x = corner.X - centre.X, y = corner.Y - centre.Y;
            corners.Add(new(x * cos - y * sin, x * sin + y * cos));
        }
        // A single corner stands for the centre of a circle.
        if (corners.Count > 1) return new AetherPolygon(corners, Density);
        return new AetherCircle(shape.WorldRadius, Density) { Position = corners[0] };
    }

    // A turning node's size trembles in the last digits.
    private static bool IsSame(float one, float other) => MathF.Abs(one - other) <= .0005f * MathF.Abs(other);

    /// <summary>
    /// Direction of the node's x axis in the world, in radians from -π to π.
    /// </summary>
    private static float WorldTurn(Node node) => MathF.Atan2(node.World.M12, node.World.M11);
}
