/*
 * Checks which points a shape holds and which shapes touch, worked out from the place, turn and
 * scale of their nodes. Put gives a shape a node and adds it to the scene. No frame is stepped, so
 * the answers must be right as soon as a node is placed or moved.
 */
using System.Numerics;

namespace Engine.Tests;

public class ShapeTests : StageFixture
{
    private T Put<T>(T shape, float x, float y, float angle = 0, float scale = 1) where T : Shape
    {
        var node = new Node(typeof(T).Name, x, y) { shape };
        (node.Scale, node.Angle) = (scale, angle);
        Scene.Add(node);
        return shape;
    }

    [Fact]
    public void Shapes_hold_points_where_their_node_stands_turned_and_scaled()
    {
        // Becomes 4 wide and 8 high around x 10 once scaled and turned. Unturned it would hold the
        // point at x 13 and miss the one at y 3.9.
        var box = Put(new BoxShape(4, 2), 10, 0, angle: 90, scale: 2);
        var circle = Put(new CircleShape(1), -10, 0, scale: 3);
        var hook = Put(new PolygonShape(new(0, 0), new(4, 0), new(4, 1), new(1, 1), new(1, 4), new(0, 4)), 0, 0);
        Assert.True(box.Contains(new Vector2(11.9f, 3.9f)));
        Assert.False(box.Contains(new Vector2(13, 0)));
        Assert.True(circle.Contains(new Vector2(-10, 2.9f)));
        // About 3.5 from the middle with a radius of 3: outside the circle, but inside the square
        // around it.
        Assert.False(circle.Contains(new Vector2(-12.5f, 2.5f)));
        Assert.True(hook.Contains(new Vector2(.5f, 3)));
        // Lies in the notch of the L, which a test against its hull would take for inside.
        Assert.False(hook.Contains(new Vector2(2, 2)));
        box.Node.Position = Vector3.Zero;
        Assert.True(box.Contains(new Vector2(0, 3)));
    }

    /// <summary>
    /// Rows give the second shape's x, y and angle. With a corner at 1, 1 a circle at 1.6 is .85
    /// away and touches; at 1.8 it is 1.13 away and doesn't. Others lie wholly inside one another,
    /// or cross with no corner inside the other.
    /// </summary>
    public static TheoryData<Shape, Shape, float, float, float, bool> Pairs() => new()
    {
        { new CircleShape(1), new CircleShape(1), 1.9f, 0, 0, true },
        { new CircleShape(1), new CircleShape(1), 2.1f, 0, 0, false },
        { new BoxShape(2, 2), new CircleShape(1), 1.6f, 1.6f, 0, true },
        { new BoxShape(2, 2), new CircleShape(1), 1.8f, 1.8f, 0, false },
        { new BoxShape(10, 10), new CircleShape(1), 1, 1, 0, true },
        { new CircleShape(8), new BoxShape(2, 2), 1, 1, 0, true },
        { new BoxShape(2, 2), new BoxShape(2, 2), 2.3f, 0, 45, true },
        { new BoxShape(2, 2), new BoxShape(2, 2), 2.3f, 0, 0, false },
        { new BoxShape(10, 1), new BoxShape(1, 10), 0, 0, 0, true },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void Shapes_touch_exactly_when_their_areas_meet(Shape one, Shape other, float x, float y, float angle, bool touch)
    {
        Put(one, 0, 0);
        Put(other, x, y, angle);
        Assert.Equal((touch, touch), (one.Touches(other), other.Touches(one)));
        other.Enabled = false;
        Assert.False(one.Touches(other));
    }
}
