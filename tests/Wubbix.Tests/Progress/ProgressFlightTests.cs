/*
 * Sends experience tokens towards the milestone badge and counts how often the manager reports
 * that the air is clear. Begin publishes the mode, initializes the manager and subscribes the
 * counter; AddPet supplies the place to start from and the badge to reach.
 */
using Engine.Tests;
using Wubbix.Pet;

namespace Wubbix.Tests.Progress;

public class ProgressFlightTests : InterfaceFixture
{
    private int completions;

    [Theory]
    [InlineData(.05f, 1)]
    [InlineData(.1f, 3)]
    [InlineData(.3f, 5)]
    [InlineData(1.5f, 5)]
    [InlineData(-.2f, 1)]
    public void More_progress_sends_more_tokens(float progress, int count)
    {
        // A rule holds a count and its range, with the lower bound included: .1 gives 3, not 1.
        // Values outside take the nearest rule, so 1.5 gives 5 and -.2 gives 1. Without rules one
        // token flies.
        var config = new VisualXPFlyConfig { ElementSpawnRules = [new(1, 0, .1f), new(3, .1f, .3f), new(5, .3f, 1)] };
        Assert.Equal(count, config.GetElementCount(progress));
        Assert.Equal(1, (config with { ElementSpawnRules = [] }).GetElementCount(progress));
    }

    [Fact]
    public void Flights_that_overlap_are_over_together()
    {
        var flights = Begin(mode: 1);
        AddPet();
        flights.FlyXP(.05f);
        Step(4);
        // The second flight starts before the first has landed, so the event comes once, after
        // both.
        flights.FlyXP(.05f);
        Step(4);
        Assert.Equal((true, 0), (flights.IsFlying, completions));
        Step(10);
        Assert.Equal((false, 1), (flights.IsFlying, completions));
    }

    [Fact]
    public void Tokens_that_are_taken_out_of_the_air_count_as_landed()
    {
        var flights = Begin(mode: 1);
        AddPet();
        flights.FlyXP(.05f);
        Step();
        flights.Node.Active = false;
        Assert.Equal(1, completions);
    }

    [Fact]
    public void Without_a_place_to_start_from_nobody_waits()
    {
        var flights = Begin(mode: 1);
        // With no pet on the canvas nothing can start, so completion is told at once and whoever
        // waits for it goes on.
        flights.FlyXP(.5f);
        Assert.Equal((false, 1), (flights.IsFlying, completions));
    }

    [Fact]
    public void Switched_off_nothing_flies_and_nothing_is_told()
    {
        var flights = Begin(mode: 0);
        // Mode 0 differs from a missing start: the event stays away altogether.
        flights.FlyXP(.5f);
        Assert.Equal((false, 0), (flights.IsFlying, completions));
    }

    /// <summary>Asleep: only its rooms' tabs count, and the badge.</summary>
    private void AddPet()
    {
        Canvas.Add(new Node("Pet", Rect.Fill()) { new WubbixManager(), BottomMenu.Build() }.Hidden());
        Canvas.Add(MilestoneProgressionBadgeView.Build());
        UserData.CustomizePressCount = 1;
        MilestoneProgressionBadgeView.Instance!.Show(true);
    }

    private VisualXPFlyManager Begin(int mode)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["LevelUpEffectsMode"] = mode.ToString() });
        Canvas.Add(VisualXPFlyManager.Build());
        var flights = VisualXPFlyManager.Instance!;
        flights.Init();
        flights.OnAllFlightsCompleted += () => completions++;
        return flights;
    }
}
