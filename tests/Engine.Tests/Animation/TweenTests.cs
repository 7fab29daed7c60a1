/*
 * Follows tweens from 10 to 20 step by step through a log of what their callbacks say. `Start`
 * writes values and the start and end calls into `heard`, so one list shows both their order and
 * their number. The test framework makes a new instance for each test, which therefore begins with
 * an empty log and its own owner in the scene.
 */
namespace Engine.Tests;

public class TweenTests : StageFixture
{
    private readonly Node owner = new("Owner");
    private readonly List<string> heard = [];

    public TweenTests() => Scene.Add(owner);

    private Tween Start(float seconds, float delay = 0) => Tween.Value(owner, 10, 20, seconds, v => heard.Add($"{v:0.#}"),
        EaseFunc.Linear, delay, () => heard.Add("start"), () => heard.Add("end"));

    [Fact]
    public void A_tween_starts_after_its_delay_and_ends_exactly_at_its_goal()
    {
        Start(.2f, delay: .15f);
        Step();
        Assert.Empty(heard);
        Step(5);
        // A step is .1 s. The second ends .05 s after the delay, and that rest counts: a quarter
        // of .2 s gives 12.5. The last value is 20 exactly, though the time has run past the end.
        Assert.Equal(["start", "12.5", "17.5", "20", "end"], heard);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-2)]
    public void What_takes_no_time_still_reaches_its_goal(float seconds)
    {
        var tween = Start(seconds);
        Step();
        Assert.Equal(["start", "20", "end"], heard);
        Assert.True(tween.Ended.IsCompleted);
    }

    [Fact]
    public void An_awaiter_may_go_on_early_while_the_tween_runs_to_its_end()
    {
        var tween = Start(1);
        var (early, end) = (tween.Reached(.6f), tween.Ended);
        Step(5);
        Assert.False(early.IsCompleted);
        Step(2);
        Assert.True(early.IsCompleted);
        Assert.False(end.IsCompleted);
        Step(5);
        Assert.True(end.IsCompleted);
        Assert.Equal("end", heard[^1]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Cancelled_or_without_its_node_it_stops_and_releases_whoever_waits(bool isCancelled)
    {
        var tween = Start(1);
        var end = tween.Ended;
        Step();
        if (isCancelled) Tween.CancelAll(owner);
        else owner.Destroy();
        // Clearing after this step leaves open what is still heard during it; from then on there
        // must be silence, for longer than the tween would have lasted.
        Step();
        heard.Clear();
        Step(12);
        Assert.True(end.IsCompleted);
        Assert.Empty(heard);
    }
}
