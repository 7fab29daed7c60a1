/*
 * Drives the milestone badge on a bare canvas: Begin publishes a road of two milestones, sets the
 * stored progress, builds the badge and only then initializes the milestone service. The tests
 * call SetProgress, advance time with Step, and read the ring's gauge and the three cards.
 */
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class MilestoneBadgeTests : InterfaceFixture
{
    private const string Road = """[{"PathRewards": [{"Type": "food", "Name": "pizza"}, {"Type": "food", "Name": "sushi"}, {"Type": "food", "Name": "milk"}]}, {}]""";

    private static MilestoneProgressionBadgeView Badge => MilestoneProgressionBadgeView.Instance!;

    private float Ring => Canvas.Find("Slider")!.Get<Gauge>()!.Value;

    [Fact]
    public void It_fills_a_whole_round_in_a_second_and_turns_each_card_that_it_passes()
    {
        Begin(.2f);
        bool isDone = false;
        // The way from .2 to .6 takes .4 seconds at one round a second. After .3 seconds the ring
        // is still short of .6; after .41 it is there and the callback has run.
        Badge.SetProgress(.6f, () => isDone = true);
        Step(30, .01f);
        Assert.Equal((false, true), (isDone, Ring is > .25f and < .6f));
        Step(11, .01f);
        Assert.Equal((true, .6f, "yyn"), (isDone, Ring, Cards()));
    }

    [Fact]
    public void What_waits_for_it_comes_even_while_nobody_sees_it()
    {
        // With a press count of zero the badge refuses to become active, yet both callbacks still
        // run and the ring takes the last value, even a lower one.
        UserData.CustomizePressCount = 0;
        Begin(.2f);
        Badge.IsActive = true;
        Assert.False(Badge.IsActive);
        int calls = 0;
        Badge.SetProgress(.4f, () => calls++);
        Step(3);
        Badge.SetProgress(.1f, () => calls++);
        Assert.Equal((2, .1f), (calls, Ring));
    }

    [Fact]
    public void A_reward_that_the_player_has_from_elsewhere_leaves_no_card()
    {
        UserData.CustomizePressCount = 1;
        Begin(0);
        var reward = MPService.Instance.GetMilestones()[0].PathRewards[1]!;
        reward.SetHidden();
        Badge.CheckCard(reward);
        Badge.SetProgress(1);
        Step(11);
        Assert.Equal("y-y", Cards());
    }

    private void Begin(float progress)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["MilestoneProgressionV2"] = Road });
        UserData.ProgressInLevel = progress;
        Canvas.Add(MilestoneProgressionBadgeView.Build());
        MPService.Instance.Initialize();
    }

    /// <summary>Claimed, not yet, or not there.</summary>
    private string Cards() => string.Concat(Enumerable.Range(1, 3).Select(i => Canvas.Find($"Card{i}")!)
        .Select(card => !card.Active ? '-' : card.Find("Question")!.Active ? 'n' : 'y'));
}
