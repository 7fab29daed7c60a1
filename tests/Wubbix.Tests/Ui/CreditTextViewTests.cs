/*
 * Checks the number label that counts towards its goal over several frames: the values on the way,
 * very large goals and a goal that is set twice.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class CreditTextViewTests : StageFixture
{
    private readonly Label label = new(TextStyle.Number);
    private readonly CreditTextView counter = new() { Sfx = false };

    public CreditTextViewTests() => Scene.Add(new Node("Coins") { label, counter });

    [Theory]
    [InlineData(0, 3, new[] { 1, 2, 3, 3 })]
    [InlineData(3, 0, new[] { 3, 2, 1, 0 })]
    public void Counts_up_to_its_goal_and_no_further(int from, int to, int[] seen)
    {
        counter.Set(from, skipAnim: true);
        counter.Set(to);
        // Select is lazy, so the comparison itself drives the stage, one step for each value it
        // reads.
        Assert.Equal(seen, seen.Select(_ =>
        {
            Step(1, .075f);
            return counter.CurVal;
        }));
        Assert.Equal(to.ToString("N0", System.Globalization.CultureInfo.InvariantCulture), label.Text);
    }

    [Fact]
    public void A_fortune_too_large_for_floats_arrives_too()
    {
        // Floats near two billion lie 128 apart, so a count that ended on a float would show
        // 2,000,000,000 and lose the last coin.
        counter.Set(2_000_000_001);
        Step(3);
        Assert.Equal(2_000_000_001, counter.CurVal);
    }

    [Fact]
    public void The_same_goal_again_doesnt_begin_anew()
    {
        counter.Set(1000, duration: 1);
        Step(5);
        // Must leave the running count alone, so that the ten steps together bring it within 10 of
        // the goal.
        counter.Set(1000, duration: 1);
        Step(5);
        Assert.InRange(counter.CurVal, 990, 1000);
    }
}
