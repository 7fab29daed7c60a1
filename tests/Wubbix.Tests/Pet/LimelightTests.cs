/*
 * Checks who may have the player's attention: offers, missions with their pointing finger, or the
 * milestone road. Each test starts with an old friend's game, causes one of these and steps the
 * clock to see what opens and what holds back. Tests that need unlocked features call WalkTheRoad
 * before they follow a mission.
 */
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class LimelightTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("limelight").FullName;
    private readonly StartedGame game;

    public LimelightTests() => game = StartedGame.WithOldFriend(folder);

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Offers_leave_the_player_in_peace_for_five_minutes()
    {
        // The first call takes the limelight, so the second is refused at once. After 290 seconds
        // it is still refused, after 301 it is granted; the refused tries in between must not
        // start the five minutes again.
        Assert.Equal((true, false), (Limelight.TryTake(), Limelight.TryTake()));
        game.Stage.Step(290);
        Assert.False(Limelight.TryTake());
        game.Stage.Step(11);
        Assert.True(Limelight.TryTake());
    }

    [Fact]
    public void Who_follows_a_mission_gets_there_undisturbed_and_is_shown_what_to_do()
    {
        MissionGoal.Go(MissionType.EatFood);
        game.StepSeconds(2);
        // The mission leads to the table with no popup in the way, and the finger must really be
        // showing, not just waiting for its delay.
        Assert.Equal((WubbixManager.State.Eat, false, true), (WubbixManager.Instance!.GetAppState(), ModalPanel.IsAnyActive(), FingerPanel.Instance!.IsActive(delayCountsActive: false)));

        // Offers may come again.
        game.StepSeconds(6);
        // Eight seconds after the mission began, a change of room may bring up a popup again.
        BottomMenu.Instance!.OnPressToggle(WubbixManager.State.Play);
        Assert.True(ModalPanel.IsAnyActive());
    }

    [Fact]
    public void A_mission_to_mix_something_points_at_the_blender()
    {
        WalkTheRoad();
        MissionGoal.Go(MissionType.UseBlender);
        game.StepSeconds(2);
        // Only the distance on the screen counts, so depth is left out; the tip must be within one
        // unit of the icon.
        var way = game.Find("BlenderButtonIcon").Position - FingerPanel.Instance!.PointPos;
        Assert.InRange(new System.Numerics.Vector2(way.X, way.Y).Length(), 0, 1);
    }

    [Fact]
    public void A_mission_shows_its_game_also_to_who_has_left_the_menu_at_its_end()
    {
        UserData.GamesPressCount = 20;
        UserData.UserPlayedFirstGame = true;
        WalkTheRoad();
        GamesMenu.Instance!.Show();
        game.StepSeconds(.5f);
        var list = GamesMenu.Instance.Node.GetAllBelow<ScrollView>().Single();
        // Leaves the list at 0, the end of the menu, before it is hidden. The mission must then
        // bring it to 1, so a position kept from the last visit would fail.
        list.Position = default;
        game.StepSeconds(.5f);
        Assert.Equal(0, list.Position.Y, .01);
        GamesMenu.Instance.Hide();
        MissionGoal.Go(MissionType.Jump);
        game.StepSeconds(1);
        Assert.Equal(1, list.Position.Y, .01);
        Assert.True(FingerPanel.Instance!.IsActive(delayCountsActive: false));
    }

    [Fact]
    public void The_road_waits_until_the_player_sees_the_pet_and_comes_before_any_offer()
    {
        // The progress is earned behind an open popup, and 8 seconds are not enough to open the
        // road. Nor does closing the popup help while a game is being played.
        CommonUIManager.SettingsPopup!.Show();
        MPService.Instance.AddProgress(.3f);
        game.StepSeconds(8);
        Assert.False(MilestoneProgressionController.Instance!.IsOpened);

        CommonUIManager.SettingsPopup.Hide();
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Game);
        game.StepSeconds(1);
        Assert.False(MilestoneProgressionController.Instance.IsOpened);

        WubbixManager.Instance.SetAppState(WubbixManager.State.Play);
        // The road has not opened yet, but it is due, and that alone must keep an offer from
        // getting in first.
        Assert.False(Limelight.TryTake());
        game.StepSeconds(.1f);
        Assert.True(MilestoneProgressionController.Instance.IsOpened);
    }

    [Fact]
    public void Who_opens_the_road_before_the_stars_have_landed_sees_the_prize_revealed()
    {
        MPService.Instance.AddProgress(.3f);
        game.StepSeconds(.2f);
        // Only .2 seconds after the progress was added, the stars are still flying. Opening the
        // road now must start the reveal and also let it end, instead of leaving the flag set.
        MilestoneProgressionBadgeView.Instance!.OnPress();
        Assert.True(MilestoneProgressionController.IsDuringLevelUpAnimation);
        game.StepSeconds(15);
        Assert.False(MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.Empty(game.Errors);
    }

    /// <summary>Far enough to have the blender and most games.</summary>
    private static void WalkTheRoad()
    {
        while (UserData.CurrentLevel < 12) UserData.GoToNextMilestone();
        // Keep this 12 in step with the bound of the loop above, so that the service and UserData
        // speak of the same level.
        MPService.Instance.Refresh(0, 12);
    }
}
