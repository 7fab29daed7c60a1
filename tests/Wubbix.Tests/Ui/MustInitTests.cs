/*
 * Checks that MustInit calls Init on its items and only then LateInit, so that LateInit can rely
 * on the others being set up.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class MustInitTests : StageFixture
{
    private sealed class Panel(string name, List<string> done) : MustInit.Item
    {
        public override void Init() => done.Add(name + " Init");
        public override void LateInit() => done.Add(name + " LateInit");
    }

    [Fact]
    public void Hidden_panels_are_set_up_in_their_order_in_two_passes()
    {
        var done = new List<string>();
        Panel splash = new("Splash", done), store = new("Store", done);
        // The tree holds Store before Splash and the arguments name Splash first. The expected
        // list follows the arguments.
        Scene.Add(new Node("Canvas") { new MustInit(splash, store), new Node("Store") { store }, new Node("Splash") { splash } });
        Step();
        Assert.Equal(["Splash Init", "Store Init", "Splash LateInit", "Store LateInit"], done);
    }
}
