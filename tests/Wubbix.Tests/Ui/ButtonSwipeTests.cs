/*
 * Sends a finger from the middle of a button in four even moves and checks which swipe, if any, is
 * heard.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class ButtonSwipeTests : InterfaceFixture
{
    [Theory]
    [InlineData(50, -87, "up")]
    [InlineData(50, 87, "down")]
    [InlineData(64, -77, "")]
    [InlineData(0, -20, "")]
    public void A_swipe_must_leave_the_button_steeply(float right, float down, string expected)
    {
        string heard = "";
        var area = Put(new Engine.TouchArea(), 300, 600);
        area.Node.Add(new ButtonSwipe { OnSwipeUp = () => heard += "up", OnSwipeDown = () => heard += "down" });
        Step();
        Press(300, 600);
        for (int i = 1; i <= 4; i++) Move(300 + right * i / 4, 600 + down * i / 4);
        Lift(300 + right, 600 + down);
        Assert.Equal(expected, heard);
    }
}
