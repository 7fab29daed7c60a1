/*
 * Checks the helpers that read lists of numbers from text and pick an entry by level.
 */
namespace Wubbix.Tests.Util;

public class LevelListTests
{
    [Theory]
    [InlineData("10,30,100,300", new[] { 10, 30, 100, 300 })]
    [InlineData("50, 50,,x,-1", new[] { 50, 50, -1 })]
    [InlineData("", new int[0])]
    [InlineData("1.5,3000000000", new int[0])]
    public void Whole_numbers_are_kept_and_the_rest_dropped(string text, int[] numbers) => Assert.Equal(numbers, GameUtils.SplitToInts(text));

    [Theory]
    [InlineData("1, 1.2, 1.5", new[] { 1, 1.2f, 1.5f })]
    [InlineData("(2),1e2,x", new[] { -2f, 100 })]
    [InlineData("1e99,Infinity", new[] { float.PositiveInfinity })]
    public void Numbers_are_kept_and_the_rest_dropped(string text, float[] numbers) => Assert.Equal(numbers, GameUtils.SplitToFloats(text));

    [Fact]
    public void A_level_outside_the_list_reads_its_nearest_entry()
    {
        float[] prices = [1, 1.2f, 1.5f];
        Assert.Equal([1, 1.2f, 1.5f], new[] { -3, 1, 99 }.Select(level => GameUtils.GetClamped(prices, level)));
        // An empty list has no nearest entry and gives the type's default.
        Assert.Equal(0, GameUtils.GetClamped(Array.Empty<int>(), 4));
    }
}
