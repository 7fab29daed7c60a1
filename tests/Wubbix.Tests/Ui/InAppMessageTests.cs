/*
 * Checks the toast message from its first call to its end. Show is static and reaches whichever
 * toast has been built and initialised, so it must also bear being called before there is one.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class InAppMessageTests : InterfaceFixture
{
    [Fact]
    public void A_toast_without_a_canvas_or_content_is_no_error()
    {
        InAppMessage.Show("Nobody sees this");
        var toast = InAppMessage.Build();
        Canvas.Add(toast);
        toast.Get<InAppMessage>()!.Init();
        // An empty text has nothing to show and leaves the toast hidden.
        InAppMessage.Show("");
        Assert.False(toast.Active);
        InAppMessage.ShowRichText("One<br>two");
        Assert.True(toast.Active);
        Assert.Equal("One\ntwo", toast.GetBelow<Label>()!.Text);
        Step(5);
        // A tap closes the toast before its time is up.
        Press(300, 330);
        Lift(300, 330);
        Assert.False(toast.Active);
        InAppMessage.Show("Goes by itself");
        Step(30);
        Assert.False(toast.Active);
    }
}
