/*
 * Tests how the two singleton bases find, create and keep their instance.
 */
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class SingletonTests : StageFixture
{
    private sealed class Panel : Singleton<Panel>;

    private sealed class Guide : SingletonComponent<Guide>;

    [Fact]
    public void A_singleton_is_found_hidden_and_gone_for_good_once_destroyed()
    {
        var panel = new Panel();
        // The node is inactive before the panel joins it, so the panel must be found while hidden.
        Scene.Add(new Node("Panel") { Active = false, });
        Scene.Roots[^1].Add(panel);
        Assert.Same(panel, Panel.Instance);
        panel.Node.Destroy();
        Step();
        // After destruction the answer is null, not a fresh panel as in the test below.
        Assert.Null(Panel.Instance);
    }

    [Fact]
    public void A_missing_singleton_is_made()
    {
        var made = Panel.Instance!;
        Assert.Equal("~Panel", made.Node.Name);
        Assert.Same(made, Panel.Instance);
    }

    [Fact]
    public void A_second_component_doesn_t_take_over()
    {
        // No Guide exists yet, so this access establishes the instance that the later one must not
        // replace.
        var first = Guide.Instance;
        Scene.Add(new Node("Second") { new Guide() });
        Assert.Same(first, Guide.Instance);
    }
}
