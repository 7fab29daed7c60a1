/*
 * Walks the game's own road of milestones and checks its content instead of its behaviour. The
 * constructor finishes onboarding and initializes the service; the tests then add progress or
 * inspect each reward, so a mistake in the shipped data fails here.
 */
using Engine.Tests;
using Wubbix.Minigames;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Tests.Progress;

/// <summary>The milestones that ship with the game, as the players will walk them.</summary>
public class ShippedRoadTests : StageFixture
{
    private const int CardsPerBox = 3;

    /// <summary>These open nothing of their own.</summary>
    private static readonly PimboFeatureType[] NotAsked = [PimboFeatureType.SoapClean, PimboFeatureType.MinigameSkin, PimboFeatureType.Minigame];

    public ShippedRoadTests()
    {
        UserData.OnboardingState = PetOnboardingState.Done;
        MPService.Instance.Initialize();
    }

    [Fact]
    public void Whoever_walks_all_of_it_reaches_every_element_and_feature()
    {
        Walk(MPService.LastMilestoneIndex + 1);

        // Progress beyond the end is not carried over: the player stays on the last milestone at
        // exactly 1.
        Assert.Equal((MPService.LastMilestoneIndex, 1f), (UserData.CurrentLevel, UserData.ProgressInLevel));
        // The locked elements are turned into their keys so that a failure names them.
        Assert.Empty(CreateData.Instance.Elements.Where(element => !element.IsNone && element.IsLockedInMP).Select(CreateData.ElementToStringKey));
        var features = PimboFeatureService.Instance;
        Assert.All(Enum.GetValues<PimboFeatureType>().Except(NotAsked), type => Assert.True(features.IsFeatureAvailable(type), type.ToString()));
        Assert.All(MinigameTable.InMenu, game => Assert.True(features.IsFeatureAvailable(PimboFeatureType.Minigame, game.Id), game.Id));
    }

    [Fact]
    public void Every_place_holds_something_useful_with_a_picture()
    {
        Assert.All(MPService.Instance.GetMilestones(), milestone =>
        {
            // There must be one path reward for each threshold, and between one and three cards in
            // the box.
            Assert.Equal(MPRewardsService.Thresholds.Length, milestone.PathRewards.Length);
            Assert.InRange(milestone.MilestoneRewards.Length, 1, CardsPerBox);
            Assert.All(milestone.PathRewards.Concat(milestone.MilestoneRewards), CheckReward);
        });
    }

    [Fact]
    public void The_first_day_keeps_bringing_new_games_and_tools()
    {
        for (int milestone = 0; milestone < 5; milestone++)
            Assert.Contains(MPService.Instance.GetMilestones()[milestone].PathRewards, slot => slot!.Type == MPRewardType.features);
    }

    [Fact]
    public void The_games_menu_gains_a_game_when_the_road_gives_it()
    {
        var menu = MinigamesService.Instance;
        Assert.Equal((true, false), (Has(GameAreaAction.Petjump), Has(GameAreaAction.Memory)));
        // A gain of .8 within the first milestone brings Memory but not yet Fruit, so a game
        // appears when its reward is passed and not before.
        MPService.Instance.AddProgress(.8f);
        Assert.Equal((true, false), (Has(GameAreaAction.Memory), Has(GameAreaAction.Fruit)));

        bool? Has(GameAreaAction game) => menu.IsMinigameAvailable(game, () => { });
    }

    private void CheckReward(MilestoneRewardData? slot)
    {
        Assert.True(slot is { IsVisible: true }, "An entry is misspelt or stands on the road twice.");
        bool isColour = slot.Type is MPRewardType.color or MPRewardType.iriscolor;
        // Colours are exempt from having a picture; for everything else a missing icon counts as
        // an empty name, and the failure shows the asset's id.
        Assert.True(isColour || Stage.Pictures.Has(slot.Reward.GetIcon() ?? ""), slot.Reward.GetAssetID());
        // Food that is already unlocked must be in stock, with 3 to 6 pieces.
        if (slot.Reward is MPCreateElementReward { Element: CreateElementFood food } && slot.IsUnlocked)
            Assert.InRange(UserData.Instance.GetElementInventory(food), 3, 6);
    }

    private static void Walk(int milestones)
    {
        // The bound is inclusive, so one quarter more is added than the milestones need: 2
        // milestones take 9 gains, 2.25 in all. This also tries the end of the road.
        for (int quarter = 0; quarter <= milestones * 4; quarter++) MPService.Instance.AddProgress(.25f);
    }
}
