/*
 * Tests the road of milestones: how progress hands out rewards, what earlier players keep and how
 * prices and first items are set up. Configure activates a small road and places the player on it,
 * then Begin initializes the service, so anything a test wants stored beforehand must be set
 * before Begin. AddProgress drives the rest, and StepsOf reads from the log which steps a gain
 * went through.
 */
using Engine.Tests;
using Wubbix.Pet;
using static Wubbix.Progress.CreateElement;

namespace Wubbix.Tests.Progress;

public class MPServiceTests : StageFixture
{
    /// <summary>
    /// One entry has no type and a padded name, to see that such an entry doesn't upset the rest.
    /// </summary>
    private const string FirstItems = """[{"Type": "proto", "Name": "__proto_icy"}, {"Type": "proto", "Name": "__proto_lava"}, {"Name": " __proto_icy "}, {"Type": "food", "Name": "apple", "Count": 2}]""";
    /// <summary>
    /// Three milestones, with flaws on purpose: "gem" and type 9 are unknown, one reward is null
    /// and the hearts appear twice. Types may be given as text or as a number; the 3 before the
    /// pizza means food.
    /// </summary>
    private const string Road = """
        [
          {"PathRewards": [{"Type": "deco", "Name": "__deco_hearts"}, {"Type": "gem", "Name": "ruby"}, {"Type": 3, "Name": "pizza", "Count": 2}]},
          {"MilestoneRewards": [{"Type": "Features", "Name": "blender"}, null], "PathRewards": [{"Type": "deco", "Name": "__deco_hearts"}, {"Type": 9}]},
          {"MilestoneRewards": [{"Type": "deco", "Name": "__deco_stars", "isByRV": true}, {"Type": "iriscolor", "Name": "irisred"}]}
        ]
        """;

    private static CreateData Catalogue => CreateData.Instance;
    private static MPService Service => MPService.Instance;

    [Fact]
    public void A_reward_is_given_when_the_player_goes_past_it()
    {
        Begin(progress: .2f);
        // Three path entries split the milestone into quarters, so the first reward sits at .25.
        // Progress of .2 + .05 stops right on it, and that is not yet enough.
        Assert.Equal(["ProgressFillStep(0, to=0.25)"], StepsOf(.05f));
        Assert.True(Catalogue.AllDecos["__deco_hearts"].IsLockedInMP);
        // The smallest step beyond gives it. The log shows the fill up to the reward, the reward,
        // then the rest.
        Assert.Equal(["ProgressFillStep(0, to=0.25)", "RewardStep(0, 0)", "ProgressFillStep(0, to=0.26)"], StepsOf(.01f));
        // The milestone lifts only its own lock; the element still has to be paid for.
        Assert.Equal(ElemState.Pay, Catalogue.AllDecos["__deco_hearts"].GetState());
        Assert.Equal(1, AppManager.GetEventCount("RewardGiven"));
    }

    [Fact]
    public void One_gain_may_cross_several_milestones()
    {
        Begin(progress: .5f);
        // .5 + 1.75 is 2.25, so the player ends at a quarter of milestone 2. The unknown gem at .5
        // is no stop but keeps its place, which leaves the pizza at .75 with index 2. Milestone 1
        // is crossed in one go, as its hearts are a repeat and its other entry is unknown.
        Assert.Equal(["ProgressFillStep(0, to=0.75)", "RewardStep(0, 2)", "ProgressFillStep(0, to=1)", "MilestoneTransitionStep(from=0, to=1)", "ProgressFillStep(1, to=1)", "MilestoneTransitionStep(from=1, to=2)", "ProgressFillStep(2, to=0.25)"], StepsOf(1.75f));
        Assert.Equal((2, .25f), (UserData.CurrentLevel, UserData.ProgressInLevel));
        Assert.Equal(2, UserData.Instance.GetElementInventory(Catalogue.AllFood["pizza"]));
        Assert.True(PimboFeatureService.Instance.IsFeatureAvailable(PimboFeatureType.Blender));
        Assert.Equal([MilestoneState.Deactivated, MilestoneState.Deactivated, MilestoneState.Active], Service.GetMilestones().Select(milestone => milestone.CurrentState));

        // There is no milestone after the last, so any surplus is dropped and the bar stays full.
        Assert.Equal(["ProgressFillStep(2, to=1)"], StepsOf(9));
        Assert.Equal((2, 1f), (UserData.CurrentLevel, UserData.ProgressInLevel));
    }

    [Fact]
    public void What_is_earned_before_a_backup_could_come_counts_afterwards()
    {
        Configure(0, .1f);
        Service.PreInitialize();
        // Between PreInitialize and Initialize a gain is only held back: the stored progress stays
        // at .1 and becomes .2 on Initialize.
        Service.AddProgress(.1f);
        Assert.Equal(.1f, UserData.ProgressInLevel);
        Service.Initialize();
        Assert.Equal(.2f, UserData.ProgressInLevel);
    }

    [Fact]
    public void The_same_reward_further_on_is_hidden()
    {
        Begin();
        // The last milestone has no path rewards, so ElementAtOrDefault gives null there and only
        // the first two are compared.
        var path = Service.GetMilestones().Select(milestone => milestone.PathRewards.ElementAtOrDefault(0)).ToArray();
        Assert.Equal((true, false), (path[0]!.IsVisible, path[1]!.IsVisible));
    }

    [Fact]
    public void What_the_player_gets_elsewhere_leaves_the_road()
    {
        Begin();
        // Unlocking through the album bypasses the road, which must then stop offering the
        // element.
        Catalogue.AllDecos["__deco_hearts"].AlbumUnlock();
        Assert.False(Service.GetMilestones()[0].PathRewards[0]!.IsVisible);
    }

    [Fact]
    public void A_player_from_before_the_milestones_keeps_the_right_to_what_lies_behind()
    {
        // Stored before Begin, so the service finds the sushi in the inventory and frees it too.
        // The milk is neither owned nor behind the player and stays locked.
        UserData.Instance.SetElementInventory(Catalogue.AllFood["sushi"], 1);
        Begin(level: 1);
        Assert.Equal((false, false, true), (Catalogue.AllDecos["__deco_hearts"].IsLockedInMP, Catalogue.AllFood["sushi"].IsLockedInMP, Catalogue.AllFood["milk"].IsLockedInMP));
        // Rights granted for the past are not reported as rewards.
        Assert.Equal(0, AppManager.GetEventCount("RewardGiven"));
    }

    [Fact]
    public void A_reward_added_behind_the_player_waits_for_its_video()
    {
        // The snapshot says that rewards were settled up to level 0 while the player stands at 2,
        // so those of milestone 2 are caught up. The stars are marked isByRV and wait, the eyes
        // are given at once.
        Stage.Preferences.SetInt("mp.snapshotLevel", 0);
        Begin(level: 2);
        var (stars, eyes) = (Service.GetMilestones()[2].MilestoneRewards[0]!, Service.GetMilestones()[2].MilestoneRewards[1]!);
        Assert.Equal((true, false, true), (stars.IsRvPending, stars.IsUnlocked, eyes.IsUnlocked));
        MPRewardsService.Instance.TryGiveReward(stars, setFree: false, sendAnalytics: true);
        // The second call must have no effect, or the event would be counted twice.
        MPRewardsService.Instance.TryGiveReward(stars, setFree: false, sendAnalytics: true);
        Assert.Equal((false, 1), (stars.IsRvPending, AppManager.GetEventCount("RewardGiven")));
    }

    [Fact]
    public void A_new_pet_wears_the_first_things_and_later_keeps_what_the_player_chose()
    {
        Begin();
        // The first proto in the list is worn. The list names no deco, so that stays NONE.
        Assert.Equal(("__proto_icy", NONE), (WubbixManager.CurrentProto, WubbixManager.CurrentDeco));
        Assert.Equal((ElemState.Open, 2), (Catalogue.AllProtos["__proto_lava"].GetState(), UserData.Instance.GetElementInventory(Catalogue.AllFood["apple"])));

        WubbixManager.CurrentDeco = "__deco_hearts";
        // Initializing again stands for a later start: it must neither undress the pet nor add the
        // two apples once more.
        PetMilestones.Instance.Initialize(Service.GetMilestones());
        Assert.Equal(("__proto_icy", "__deco_hearts"), (WubbixManager.CurrentProto, WubbixManager.CurrentDeco));
        Assert.Equal(2, UserData.Instance.GetElementInventory(Catalogue.AllFood["apple"]));
    }

    [Fact]
    public void Prices_rise_along_the_road()
    {
        Begin();
        Assert.Equal((0, 100), (Catalogue.AllDecos["__deco_hearts"].Level, Catalogue.AllDecos["__deco_hearts"].Cost));
        Assert.Equal((2, 150), (Catalogue.AllDecos["__deco_stars"].Level, Catalogue.AllDecos["__deco_stars"].Cost));
        Assert.Equal(80, Catalogue.AllIrisColors["irisred"].Cost);
        // Results are rounded to tens, with halves going to the even ten: 50 × 2.5 = 125 gives
        // 120, 150 × 1.5 = 225 gives 220, 30 × 1.2 = 36 gives 40. The -1 is left alone instead of
        // being multiplied, and 0 stays 0.
        Assert.Equal([120, 220, 20, 40, -1, 0], new[] { (50, 2.5f), (150, 1.5f), (10, 2.5f), (30, 1.2f), (-1, 3f), (0, 3f) }
            .Select(entry => PetMilestones.MultiplyByFactor([entry.Item1], entry.Item2)[0]));
    }

    private void Begin(int level = 0, float progress = 0)
    {
        Configure(level, progress);
        Service.Initialize();
    }

    private static void Configure(int level, float progress)
    {
        // The values must be active before the service initializes, as it builds the road from
        // them.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["MilestoneProgressionV2"] = Road, ["MPAvailableItemsOnFirstLevel"] = FirstItems });
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.CurrentLevel = level;
        UserData.ProgressInLevel = progress;
    }

    /// <summary>What the gain says that it has done.</summary>
    private static List<string> StepsOf(float gain)
    {
        var steps = new List<string>();
        // The listener is attached only for the call, so AddProgress has to log its steps before
        // it returns.
        Log.Written += Listen;
        Service.AddProgress(gain);
        Log.Written -= Listen;
        return steps;

        void Listen(LogEntry entry)
        {
            // Steps are the log lines that begin with a tab. What follows the last colon is kept,
            // and the index names are cut to keep the expectations short.
            if (entry.Text.StartsWith('\t')) steps.Add(entry.Text.Split(": ")[^1].Replace("milestoneIndex=", "").Replace("rewardIndex=", ""));
        }
    }
}
