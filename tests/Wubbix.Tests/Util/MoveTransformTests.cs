/*
 * Checks that MoveTransform moves a node and the size of its camera together. The test calls
 * Update itself after stepping the clock.
 */
using System.Numerics;
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class MoveTransformTests : StageFixture
{
    [Fact]
    public void A_camera_glides_to_its_target_after_the_delay()
    {
        var camera = new Camera { Size = 4 };
        var node = new Node("Camera", 1, 0) { camera };
        Scene.Add(node);
        var move = new MoveTransform(node, new Vector3(3, 0, 0), null, 2, 1, 2, EaseFunc.Linear);
        Step(1, .25f);
        move.Update();
        Step(1, .25f);
        move.Update();
        // After two updates and half a second the node hasn't moved yet.
        Assert.Equal(1, node.Position.X);
        // Two steps to one update, so progress must follow the clock. Half a second covers half of
        // the way, from 1 to 2 and from size 4 to 3, and the next half ends it.
        Step(2, .25f);
        move.Update();
        Assert.Equal((2f, 3f), (node.Position.X, camera.Size));
        Step(2, .25f);
        move.Update();
        Assert.Equal((3f, 2f, false), (node.Position.X, camera.Size, move.IsActive));
    }
}
