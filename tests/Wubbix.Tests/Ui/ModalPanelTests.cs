/*
 * Checks that the static open and close events of ModalPanel fire after the count of open panels
 * has changed. The handlers ask IsAnyActive while the event is running, so each recorded line
 * holds the state a listener would see.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class ModalPanelTests : StageFixture
{
    private readonly List<string> told = [];

    public ModalPanelTests()
    {
        ModalPanel.OnEnableAction += name => told.Add($"{name} opens, any {ModalPanel.IsAnyActive()}");
        ModalPanel.OnDisableAction += name => told.Add($"{name} closes, any {ModalPanel.IsAnyActive()}");
    }

    [Fact]
    public void Reports_come_with_the_count_already_changed()
    {
        var shop = Open("Shop");
        var around = new Node("Around") { new Node("Question") { new ModalPanel() } };
        Scene.Add(around);
        // Shop closes by being hidden, Question by the destruction of its parent. Both must
        // report, and only the last one may say that nothing is open any more.
        shop.Active = false;
        around.Destroy();
        Step();
        Assert.Equal(["Shop opens, any True", "Question opens, any True", "Shop closes, any True", "Question closes, any False"], told);
    }

    private Node Open(string name)
    {
        var panel = new Node(name) { new ModalPanel() };
        Scene.Add(panel);
        return panel;
    }
}
