/*
 * Tests the node helpers of GameUtils: lookup by name, tag or component, path names, destruction
 * and the canvas lookup. xUnit builds a new instance for each test, so each gets its own tree with
 * two nodes named Icon: one three levels down under A and B, and one directly under Root. The deep
 * one comes first in tree order, which lets the tests tell it from the other.
 */
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class NodeSearchTests : StageFixture
{
    private sealed class Icon : Component;

    private readonly Node deepIcon = new("Icon") { new Icon() };
    private readonly Node root;

    public NodeSearchTests() => Scene.Add(root = new Node("Root")
    {
        new Node("A") { new Node("B") { deepIcon } },
        new Node("Icon"),
        new Node("Plain"),
    });

    [Fact]
    public void The_first_in_tree_order_is_found_hidden_or_not()
    {
        // Hides B and so the deep icon below it; a search that skipped hidden nodes would return
        // the shallow Icon instead.
        deepIcon.Parent!.Active = false;
        Assert.Same(deepIcon, GameUtils.DeepChild(root, "Icon"));
        Assert.Same(root, GameUtils.DeepChild(root, "Root"));
        Assert.Null(GameUtils.DeepChild(root, ""));
        Assert.Equal(2, GameUtils.FindDeepChildren(root, "Icon").Count);
        // The tag "*" matches the whole tree, the root and the hidden branch included: Root, A, B,
        // two Icons and Plain make 6.
        Assert.Equal(6, GameUtils.FindDeepChildrenWithTag(root, "*").Count);
    }

    [Fact]
    public void A_missing_part_is_named()
    {
        Assert.Null(GameUtils.DeepChild<Icon>(root, "Plain"));
        // "Nothing" has no node at all, "Plain" has a node without the component; both must give
        // the same message.
        foreach (string name in new[] { "Nothing", "Plain" })
            Assert.Equal($"Missing child '{name}' in 'Root'",
                Assert.Throws<InvalidOperationException>(() => GameUtils.DeepChild<Icon>(root, name, true)).Message);
    }

    [Fact]
    public void Paths_name_the_way_down()
    {
        // ObjectPath leaves out the root unless the node is itself the root, while
        // GetTransformPathName starts with it.
        Assert.Equal("A>B>Icon", GameUtils.ObjectPath(deepIcon));
        Assert.Equal("Root>A>B>Icon", GameUtils.GetTransformPathName(deepIcon));
        Assert.Equal("Root", GameUtils.ObjectPath(root));
    }

    [Fact]
    public void A_destroyed_node_is_no_longer_found_in_the_same_frame()
    {
        GameUtils.SafeDestroy(deepIcon);
        Assert.NotSame(deepIcon, GameUtils.DeepChild(root, "Icon"));
        // No frame has passed yet, so the search itself must already skip nodes that are only
        // marked for destruction.
        GameUtils.DestroyAllChildren(root);
        Assert.Null(GameUtils.DeepChild(root, "Icon"));
        Step();
        Assert.True(deepIcon.IsGone);
        Assert.True(GameUtils.IsDestroyed(deepIcon));
    }

    [Fact]
    public void A_canvas_is_looked_up_again_after_its_scene_went()
    {
        // The second round has a new canvas of the same name; a Toast remembered from the first
        // would fail the check.
        for (int i = 0; i < 2; i++)
        {
            var canvas = new Node("Canvas") { new Node("Toast") };
            Scene.Add(canvas);
            Assert.Same(canvas.Children[0], GameUtils.FindInCanvas("Toast"));
            canvas.Destroy();
            Step();
        }
    }
}
