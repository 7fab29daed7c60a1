/*
 * Checks how coins fly from a paid source to the credits counter and how the shown number follows.
 * The constructor builds the economy, the counter, a source node and the collector on one canvas;
 * each test then calls Fly and steps the frames. The balance is booked by Economics, while the
 * collector only decides when the counter shows it.
 */
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class CoinCollectorTests : InterfaceFixture
{
    private readonly CreditsPanel counter = CreditsPanel.Build();
    private readonly Node source = new("Source", Rect.Centre(50, 50));
    private readonly CoinCollector collector;

    public CoinCollectorTests()
    {
        // Economics must exist before its Instance is used below, just as the collector must be
        // built before its Instance is read.
        Scene.Add(new Node("Economics") { new Economics() });
        Canvas.Add(counter.Node);
        Canvas.Add(source);
        Canvas.Add(CoinCollector.Build());
        collector = CoinCollector.Instance!;
        collector.Init();
        Economics.Instance.InfoPanelShow(true, false, false, false, false);
    }

    /// <summary>
    /// The table pins both ends: 1 and 101 both send 8 coins, and 5000 sends 25.
    /// </summary>
    [Theory]
    [InlineData(1, 8)]
    [InlineData(101, 8)]
    [InlineData(800, 16)]
    [InlineData(1150, 21)]
    [InlineData(5000, 25)]
    public void The_more_is_paid_the_more_fly(int sum, int count) => Assert.Equal(count, CoinCollector.CountFor(sum));

    [Fact]
    public void The_counter_catches_up_when_the_first_lands()
    {
        // The credits are booked without animation, so the counter has to stay at 0 until a coin
        // arrives.
        Economics.Instance.AddCredits(800, "test", showAnimation: false);
        collector.Fly(source, 800);
        Step(8);
        Assert.Equal((true, 0), (collector.IsFlying, counter.CreditText.CurVal));
        Assert.Equal(.8f, CoinCollector.Duration, .001f);
        Step(20);
        // Once all is over, Duration reads -1 and not 0.
        Assert.Equal((false, 800, -1), (collector.IsFlying, counter.CreditText.CurVal, CoinCollector.Duration));
    }

    [Fact]
    public void The_counter_sparkles_for_as_long_as_they_land()
    {
        var sparkles = counter.Node.Find("CoinsEffect")!.Get<Particles>()!;
        collector.Fly(source, 800);
        // No credits are added here: the sparkle depends on the flight alone.
        var (landing, sparkling) = (new List<int>(), new List<int>());
        for (int frame = 0; frame < 60; frame++)
        {
            Step(1, .05f);
            // A frame counts as landing when coins still fly but Duration has turned negative.
            if (collector.IsFlying && CoinCollector.Duration < 0) landing.Add(frame);
            if (sparkles.IsEmitting) sparkling.Add(frame);
        }
        // By the table 800 sends 16 coins; 14 to 16 frames of .05 s are .7 to .8 s of landing.
        Assert.InRange(landing.Count, 14, 16);
        Assert.Equal(landing[0], sparkling[0]);
        Assert.InRange(sparkling[^1] - landing[^1], 0, 1);
    }

    [Fact]
    public void Taken_away_in_mid_air_it_leaves_the_right_balance()
    {
        Economics.Instance.AddCredits(800, "test", showAnimation: false);
        collector.Fly(source, 800);
        Step(3);
        // Hiding ends the flight at once, and the counter must still arrive at the 800 already
        // booked.
        collector.Hide();
        Step(5);
        Assert.Equal((false, 800), (collector.IsFlying, counter.CreditText.CurVal));
    }

    [Fact]
    public void Nothing_earned_shows_nothing()
    {
        collector.Fly(source, 0);
        Assert.False(collector.Node.Active);
    }
}
