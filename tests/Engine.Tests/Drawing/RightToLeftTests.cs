/*
 * Checks that letters read from right to left are reversed for display, while digits and Latin
 * letters keep their order.
 */
namespace Engine.Tests;

public class RightToLeftTests
{
    [Theory]
    [InlineData("ABC", "ABC")]
    [InlineData("אבג", "גבא")]
    [InlineData("א12", "12א")]
    [InlineData("Aאב", "Aבא")]
    public void Single_letters_stand_as_they_are_read(string typed, string shown) => Assert.Equal(shown, RightToLeft.InDisplayOrder(typed));
}
