/*
 * Checks which panel on the screen answers the back key. A single AndroidBackListener sits in the
 * scene, each test stacks panels on the canvas, and PressBack sends the key and runs a frame.
 * Panels made by Open write their name to the shared list when their button fires, so the list
 * shows who answered and in what order.
 */
using Engine.Tests;
using Wubbix.Minigames;

namespace Wubbix.Tests.Ui;

public class BackButtonTests : InterfaceFixture
{
    private readonly List<string> closed = [];

    public BackButtonTests() => Scene.Add(new Node("Back") { new AndroidBackListener() });

    private Node Open(string name)
    {
        var panel = new Node(name, Rect.Fill()) { new Button(() => closed.Add(name)), new AndroidBackHandler() };
        Canvas.Add(panel);
        return panel;
    }

    private void PressBack()
    {
        Stage.Keys.Press(Key.Back);
        Step();
    }

    [Fact]
    public void The_newest_panel_answers()
    {
        var shop = Open("Shop");
        var question = Open("Question");
        PressBack();
        // A hidden panel drops out, so Shop answers the second press. For the third, the roles are
        // swapped.
        question.Active = false;
        PressBack();
        question.Active = true;
        shop.Active = false;
        PressBack();
        Assert.Equal(["Question", "Shop", "Question"], closed);
    }

    [Fact]
    public void What_covers_the_screen_keeps_it_from_those_beneath()
    {
        Open("Shop");
        var busy = BusyOverlay.Build();
        Canvas.Add(busy);
        // Swallowed by the overlay: the list ends with one Shop, from the press after the overlay
        // is hidden.
        PressBack();
        busy.Active = false;
        PressBack();
        Assert.Equal(["Shop"], closed);
    }

    [Fact]
    public void A_notice_answers_with_its_only_button_and_a_choice_stays_with_the_player()
    {
        Open("Shop");
        Canvas.Add(Notice.Build("Notice", "Thank you!", "marks/clock", "All ads are gone", "OK"));
        PressBack();
        Assert.False(Canvas.Find("Notice")!.Active);
        // Two buttons leave it open which one is meant, so back presses neither, and the modal
        // panel also keeps the key from Shop.
        Canvas.Add(new Node("Choice") { new ModalPanel(), new Node("Left") { new Button(() => closed.Add("Left")) }, new Node("Right") { new Button(() => closed.Add("Right")) } });
        PressBack();
        Assert.Empty(closed);
    }

    [Fact]
    public void A_hint_and_a_switched_off_button_keep_it_quiet()
    {
        var shop = Open("Shop");
        // The hint silences Shop but not the notice added later, which still closes. Once the hint
        // is destroyed, only the switched-off button can keep Shop quiet.
        var hint = new Node("Hint") { new Hider() };
        Scene.Add(hint);
        PressBack();
        Assert.Empty(closed);
        Canvas.Add(Notice.Build("Notice", "Thank you!", "marks/clock", "All ads are gone", "OK"));
        PressBack();
        Assert.False(Canvas.Find("Notice")!.Active);
        hint.Destroy();
        Step();
        shop.Get<Button>()!.Interactable = false;
        PressBack();
        Assert.Empty(closed);
    }
}
