/*
 * Tests weighted choice, shuffling and drawing without repeats. Where it can, it leaves nothing to
 * luck: it walks through all draw values, asks for as many items as there are, or narrows a range
 * to one candidate. Only the shuffles are judged by statistics.
 */
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class RandomChoiceTests : StageFixture
{
    private sealed record Prize(int Weight) : IWeighted;

    [Theory]
    [InlineData(new[] { 0, 5 }, new[] { 0, 5 })]
    [InlineData(new[] { 3, 1 }, new[] { 3, 1 })]
    [InlineData(new[] { 2, -1, 0, 2 }, new[] { 2, 0, 0, 2 })]
    public void An_item_wins_exactly_its_weight_s_share(int[] weights, int[] wins)
    {
        Prize[] prizes = Array.ConvertAll(weights, weight => new Prize(weight));
        int[] counted = new int[weights.Length];
        // Takes each draw from 0 up to the total weight once, so the counts must equal the
        // weights. With 2, -1, 0, 2 there are four draws: two go to index 0 and two to index 3, as
        // a negative weight counts as none.
        for (int draw = 0; draw < wins.Sum(); draw++) counted[WeightedRandomization.IndexAt(prizes, draw)]++;
        Assert.Equal(wins, counted);
    }

    [Fact]
    public void Nothing_to_draw_from_is_said_plainly()
    {
        // Choose answers an empty list with null, whereas ChooseIndex throws, having no item to
        // point at.
        Assert.Null(WeightedRandomization.Choose(Array.Empty<Prize>()));
        Assert.Equal("Input list is empty", Assert.Throws<ArgumentException>(() => WeightedRandomization.ChooseIndex(Array.Empty<Prize>())).Message);
        Assert.Equal("Total weight is 0", Assert.Throws<ArgumentException>(() => WeightedRandomization.ChooseIndex([new Prize(0), new Prize(-1)])).Message);
    }

    [Fact]
    public void Shuffles_reach_every_order_equally_often()
    {
        foreach (Action<int[]> shuffle in new Action<int[]>[] { GameUtils.Shuffle, ListHelper.Shuffle })
        {
            var orders = new Dictionary<string, int>();
            for (int i = 0; i < 6000; i++)
            {
                // Starts from the sorted order in each round, so that the rounds don't build on
                // one another.
                int[] cards = [1, 2, 3];
                shuffle(cards);
                string order = string.Concat(cards);
                orders[order] = orders.GetValueOrDefault(order) + 1;
            }
            // An order that never came up has no entry, so the range check below would miss it.
            // Each of the 6 is expected about 1000 times in 6000 rounds.
            Assert.Equal(6, orders.Count);
            Assert.All(orders.Values, count => Assert.InRange(count, 800, 1200));
        }
    }

    [Fact]
    public void Several_items_are_all_different()
    {
        Assert.Equal([0, 1, 2], GameUtils.GetUniqueRandomNumbers(3, 3).Order());
        Assert.Equal("abc", string.Concat(GameUtils.RandomItems("abc", 3).Order()));
        Assert.Throws<ArgumentException>(() => GameUtils.GetUniqueRandomNumbers(4, 3));
    }

    /// <summary>
    /// Both ends are inclusive, and -1 as the upper end means the end of the list: 4 to -1 leaves
    /// only index 4. A start after the end, outside the list or negative gives -1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(4, -1, 4)]
    [InlineData(3, 1, -1)]
    [InlineData(5, -1, -1)]
    [InlineData(-1, 7, -1)]
    public void A_part_of_a_list_is_drawn_from(int from, int to, int index) =>
        Assert.Equal(index, ListHelper.GetRandomIndex([0, 1, 2, 3, 4], from, to));
}
