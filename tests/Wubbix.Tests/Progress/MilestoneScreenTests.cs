/*
 * Starts the whole game on a temporary folder and watches the milestone screen replay what was
 * earned. Begin stores a level and progress before the game gets ready. A test then either earns
 * through MPService.AddProgress, which opens the screen when a reward is due, or hands a payload
 * of steps to TryShowPanel. Time moves only through StepSeconds, often inside WaitFor, so each
 * test decides at which moment of a replay it looks or interrupts.
 */
using System.Numerics;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

/// <summary>The road of milestones in the whole game, from what the player earns to the last card.</summary>
public sealed class MilestoneScreenTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("road").FullName;
    private StartedGame? game;

    private static MilestoneProgressionController Screen => MilestoneProgressionController.Instance!;
    /// <summary>
    /// This name hides System.IO.Path within the class, which is why Begin spells out the full name
    /// of that type.
    /// </summary>
    private static MilestoneVirtualScrollPool Path => Stage.Current.Scenes.Get<MilestoneVirtualScrollPool>()!;

    [Fact]
    public void What_is_earned_is_played_step_by_step_to_its_end()
    {
        Begin(progress: .2f);
        // From .2 a gain of 1.3 ends at 1.5, which is milestone 1 at .5. The saved state is ahead
        // at once, but the replay must still start from milestone 0 at .2 with its cards covered.
        MPService.Instance.AddProgress(1.3f);
        WaitFor(() => MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.Equal((0, .2f), (Path.Replay.Index, Path.Replay.Progress));
        Assert.False(Path.GetMilestoneView(0).GetPathReward(0).IsRevealed);
        Assert.False(Path.GetMilestoneView(1).RewardsView.GetCard(0)!.IsRevealed);

        WaitFor(() => !MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.True(Screen.IsOpened);
        Assert.Equal((1, .5f), (Path.Replay.Index, MathF.Round(Path.GetMilestoneView(1).Road.GetProgress(), 3)));
        Assert.All(Enumerable.Range(0, 3), i => Assert.True(Path.GetMilestoneView(0).GetPathReward(i).IsRevealed));
        Assert.True(Path.GetMilestoneView(1).RewardsView.GetCard(0)!.IsRevealed);
        Assert.Empty(game!.Errors);
    }

    [Fact]
    public void Who_leaves_midway_finds_everything_in_its_place_later()
    {
        Begin(progress: .5f, level: 1);
        // The waiting time grows from .3 seconds in steps of 1.3, so that the screen is closed
        // during different steps of the same replay: filling, card, transition and after the end.
        for (float leavesAfter = .3f; leavesAfter < 12; leavesAfter += 1.3f)
        {
            Screen.TryShowPanel(FromFirstMilestoneToSecond());
            game!.StepSeconds(leavesAfter);
            Screen.HidePanel();
            // Both flags must fall within HidePanel itself, as no time passes before this check.
            Assert.False(Screen.IsOpened || MilestoneProgressionController.IsDuringLevelUpAnimation);

            // Without a payload nothing is replayed and the road shows the stored state, milestone
            // 1 at .5, whatever the broken-off replay had reached.
            Screen.TryShowPanel(null);
            game.StepSeconds(.1f);
            var view = Path.GetMilestoneView(1);
            Assert.Equal((1, .5f), (Path.Replay.Index, MathF.Round(view.Road.GetProgress(), 3)));
            // A card or box that was interrupted in flight must hang under its own parent again,
            // otherwise the next visit would find it in the wrong place.
            Assert.Equal(("Place0", "Milestone"), (view.RewardsView.GetCard(0)!.Node.Parent!.Name, view.RewardsView.Node.Parent!.Name));
            Screen.HidePanel();
        }
        Screen.TryShowPanel(FromFirstMilestoneToSecond());
        game!.StepSeconds(6);
        // Shutting down with the screen still open must not raise errors either. The test's own
        // Dispose disposes of the game a second time, so StartedGame has to bear that.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_screen_may_close_by_itself_and_show_an_idle_player_the_way_back()
    {
        Begin(progress: .45f, config: new() { ["MPPathRewardsAutoCloseMode"] = "1", ["MPHandIndicatorOnCloseButtonDelay"] = "5" });
        // Going from .45 to .55 earns a reward, so the screen opens by itself, and with auto-close
        // mode 1 it also goes away without a tap.
        MPService.Instance.AddProgress(.1f);
        WaitFor(() => Screen.IsOpened);
        WaitFor(() => !Screen.IsOpened);

        Screen.TryShowPanel(null);
        // The hand is due after 5 seconds: at 4.5 it is absent, at 5.5 it is there. A press, even
        // away from the button, sends it off.
        game!.StepSeconds(4.5f);
        Assert.False(FingerPanel.Instance!.IsBusy);
        game.StepSeconds(1);
        Assert.True(FingerPanel.Instance.IsBusy);
        game.Stage.Fingers.Press(0, new(300, 600));
        game.StepSeconds(.1f);
        Assert.False(FingerPanel.Instance.IsBusy);
    }

    [Fact]
    public void A_new_milestone_keeps_the_screen_open_even_if_it_is_won_just_before_the_end()
    {
        Begin(progress: .5f, level: 1, config: new() { ["MPPathRewardsAutoCloseMode"] = "1" });
        float seconds = 0;
        ShowCard();
        // Measures how long the screen stays open for a single card, in steps of .02 seconds from
        // the moment it has opened. The second moment below is counted back from this, so it
        // follows changes in the timing.
        for (; Screen.IsOpened; seconds += .02f) game!.StepSeconds(.02f);
        foreach (float moment in (float[])[.3f, seconds - .5f])
        {
            ShowCard();
            game!.StepSeconds(moment);
            // The new payload arrives while the screen is still open, once early and once half a
            // second before it would close. The pending close must be dropped, which the two
            // further seconds of waiting prove.
            Screen.TryShowPanel(FromFirstMilestoneToSecond());
            WaitFor(() => !MilestoneProgressionController.IsDuringLevelUpAnimation);
            game.StepSeconds(2);
            Assert.True(Screen.IsOpened && Path.GetMilestoneView(1).RewardsView.GetCard(0)!.IsRevealed);
            Screen.HidePanel();
        }

        void ShowCard()
        {
            Screen.TryShowPanel(new() { StartProgress = .2f, Steps = { new RewardStep(0, 0) } });
            WaitFor(() => Screen.IsOpened);
        }
    }

    [Fact]
    public void Sounds_of_a_movement_begin_each_at_its_own_time()
    {
        Begin(progress: .5f);
        // RoadCard starts once at .9, while RoadFill loops from .2 to .6. Hence silence at .1, the
        // loop alone at .3, silence again at .7 and the card alone at .95.
        var sounds = new AnimationSoundPlayer([new() { SoundName = "RoadCard", NormalizedTime = .9f }, new() { SoundName = "RoadFill", NormalizedTime = .2f, Loop = true, NormalizedStopTime = .6f }]);
        Assert.Equal([(false, false), (false, true), (false, false), (true, false)], ((float[])[.1f, .3f, .7f, .95f]).Select(time =>
        {
            sounds.Tick(time);
            return (AudioManager.Instance.IsSoundPlaying("RoadCard"), AudioManager.Instance.IsSoundPlaying("RoadFill"));
        }));
    }

    [Fact]
    public void Gains_that_follow_each_other_in_the_air_are_shown_together()
    {
        Begin(progress: .2f, config: new() { ["LevelUpEffectsMode"] = "1" });
        MPService.Instance.AddProgress(.1f);
        game!.StepSeconds(.5f);
        // The second gain comes .5 seconds after the first, whose tokens are still flying. The
        // screen has to wait for both and then replay one way from .2 to .9, passing all three
        // cards.
        MPService.Instance.AddProgress(.6f);
        game.StepSeconds(.8f);
        Assert.Equal((true, false), (VisualXPFlyManager.Instance!.IsFlying, Screen.IsOpened));
        WaitFor(() => Screen.IsOpened);
        Assert.Equal(.2f, Path.Replay.Progress);
        WaitFor(() => !MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.Equal(.9f, Path.GetMilestoneView(0).Road.GetProgress(), .001f);
        Assert.All(Enumerable.Range(0, 3), i => Assert.True(Path.GetMilestoneView(0).GetPathReward(i).IsRevealed));
    }

    [Fact]
    public void A_gain_that_leaves_while_the_badge_still_fills_joins_the_one_before()
    {
        Begin(progress: .2f, config: new() { ["LevelUpEffectsMode"] = "1" });
        MPService.Instance.AddProgress(.3f);
        // Here the first flight has landed before the second gain leaves, so it is the filling
        // badge that must hold the screen back. Had it not, the replay would start with tokens in
        // the air, or from .5 instead of .2.
        WaitFor(() => !VisualXPFlyManager.Instance!.IsFlying);
        MPService.Instance.AddProgress(.3f);
        WaitFor(() => Screen.IsOpened);
        Assert.Equal((false, .2f), (VisualXPFlyManager.Instance!.IsFlying, Path.Replay.Progress));
        WaitFor(() => !MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.Equal(.8f, Path.GetMilestoneView(0).Road.GetProgress(), .001f);
        Assert.Empty(game!.Errors);
    }

    [Fact]
    public void The_pet_goes_back_to_where_the_steps_begin()
    {
        Begin(progress: .5f, level: 1);
        // The first opening puts the pet at the stored place in milestone 1. The payload then
        // begins in milestone 0, so the pet must jump back to the tip of the filled road there.
        Screen.TryShowPanel(null);
        game!.StepSeconds(.1f);
        Screen.TryShowPanel(FromFirstMilestoneToSecond());
        var tip = Path.GetMilestoneView(0).Road.SplineFiller;
        // The upper end of the filled range is the tip of the road. The pet may stand up to 20
        // units away from it.
        Assert.InRange(Vector2.Distance(tip.Evaluate(tip.Range.Y), new(Path.Pet.Node.LocalPosition.X, Path.Pet.Node.LocalPosition.Y)), 0, 20);
    }

    [Fact]
    public void A_step_that_fails_leaves_the_screen_usable()
    {
        Begin(progress: .1f);
        // Milestone 99 makes the first step fail. The error is reported once, the remaining step
        // to .9 is not left standing on the road, and the view shows the stored .1 again.
        Screen.TryShowPanel(new() { Steps = { new ProgressFillStep(99, .5f), new ProgressFillStep(0, .9f) } });
        game!.StepSeconds(3);
        Assert.Single(game.Errors);
        Assert.False(MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.Equal(.1f, Path.GetMilestoneView(0).Road.GetProgress(), .001f);
        Screen.HidePanel();
        Assert.False(Screen.IsOpened);
    }

    [Fact]
    public void The_first_visit_opens_the_box()
    {
        Begin(progress: 0, opened: 0);
        Screen.TryShowPanel(null);
        // With UserOpenedMP at 0 the first opening plays the box even without a payload. After 1.2
        // seconds its card is still covered; at the end it is revealed, the flag is stored and the
        // finger points.
        game!.StepSeconds(1.2f);
        Assert.False(Path.GetMilestoneView(0).RewardsView.GetCard(0)!.IsRevealed);
        WaitFor(() => !MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.True(Path.GetMilestoneView(0).RewardsView.GetCard(0)!.IsRevealed);
        Assert.Equal((1, true), (UserData.UserOpenedMP, FingerPanel.Instance!.IsBusy));

        Screen.HidePanel();
        Screen.TryShowPanel(null);
        // The stored flag keeps the box from playing again, so the second opening starts no
        // animation.
        Assert.False(MilestoneProgressionController.IsDuringLevelUpAnimation);
    }

    [Fact]
    public void What_has_been_won_for_a_room_is_there_when_the_road_closes()
    {
        Begin(progress: .2f, level: 5);
        // The kitchen is entered before the reward is won, so its blender button has been set up
        // as missing. It has to appear without the room being entered again.
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Eat);
        Assert.False(BlenderEngine.Instance!.BlenderButton.Active);
        MPService.Instance.AddProgress(.1f);
        WaitFor(() => Screen.IsOpened && !MilestoneProgressionController.IsDuringLevelUpAnimation);
        Screen.HidePanel();
        Assert.True(BlenderEngine.Instance.BlenderButton.Active);
    }

    [Fact]
    public void Whoever_comes_first_because_of_a_card_sees_the_box_open_too()
    {
        Begin(progress: .2f, opened: 0);
        MPService.Instance.AddProgress(.1f);
        // The order matters: the path card that caused the visit comes first and the box follows.
        // Both belong to one animation, so the flag must stay up between them.
        WaitFor(() => Screen.IsOpened && Path.GetMilestoneView(0).GetPathReward(0).IsRevealed);
        Assert.False(Path.GetMilestoneView(0).RewardsView.GetCard(0)!.IsRevealed);
        WaitFor(() => Path.GetMilestoneView(0).RewardsView.GetCard(0)!.IsRevealed);
        Assert.True(MilestoneProgressionController.IsDuringLevelUpAnimation);
        WaitFor(() => !MilestoneProgressionController.IsDuringLevelUpAnimation);
        Assert.Equal((1, .3f), (UserData.UserOpenedMP, Path.Replay.Progress));
    }

    [Fact]
    public void A_won_card_leads_to_its_reward_and_a_hidden_one_nowhere()
    {
        Begin(progress: .5f, level: 1);
        Screen.TryShowPanel(null);
        game!.StepSeconds(1);
        var view = Path.GetMilestoneView(1);
        // At .5 the third card of milestone 1 is not yet reached, so a tap on it leaves the screen
        // open. The milestone's own card is won, and a tap on it closes the screen and leads to
        // the food.
        Tap(view.GetPathReward(2).Node);
        Assert.True(Screen.IsOpened);
        Tap(view.RewardsView.GetCard(0)!.Node);
        Assert.False(Screen.IsOpened);
        game.StepSeconds(2);
        Assert.Equal((WubbixManager.State.Eat, "ice_cream"), (WubbixManager.Instance!.GetAppState(), DraggableFood.Instance!.FoodItem?.Name));

        // Whoever is in the kitchen already is served as well.
        UserData.Instance.AddElementToInventory(CreateData.Instance.AllFood["carrot"], 1);
        MPRewardsService.Instance.GoToRewardScreen(MPService.Instance.GetMilestones()[0].PathRewards[1]!);
        Assert.Equal("carrot", DraggableFood.Instance.FoodItem?.Name);
    }

    [Fact]
    public void Gains_without_a_reward_are_on_the_road_when_it_is_opened()
    {
        Begin(progress: .3f);
        Screen.TryShowPanel(null);
        // Opening and closing once builds the views at .3. The later gain to .4 passes no card and
        // opens nothing, so the next opening has to refresh views that already exist.
        Screen.HidePanel();
        MPService.Instance.AddProgress(.1f);
        game!.StepSeconds(1);
        Assert.False(Screen.IsOpened);
        Screen.TryShowPanel(null);
        Assert.Equal(.4f, Path.GetMilestoneView(0).Road.GetProgress(), .001f);
    }

    [Fact]
    public void A_level_that_was_not_earned_on_the_road_moves_the_open_road_on_but_never_back()
    {
        Begin(progress: .3f, level: 1);
        Screen.TryShowPanel(null);
        game!.StepSeconds(1);
        // Unlocking moves the open road on from 1 to 3 at once. A lower level is ignored, and one
        // beyond the end is cut to the highest level there is.
        Path.UnlockMilestone(3);
        Assert.Equal((3, true), (Path.Replay.Index, Shown().Contains(3)));
        Path.UnlockMilestone(2);
        Assert.Equal(3, Path.Replay.Index);
        Path.UnlockMilestone(int.MaxValue);
        Assert.Equal(MPService.GetMaxLevel(), Path.Replay.Index);
    }

    [Fact]
    public void Places_to_fly_to_are_found_in_the_space_of_what_flies()
    {
        Begin(progress: .3f);
        Screen.TryShowPanel(null);
        game!.StepSeconds(1);
        var holder = Path.GetMilestoneView(0).Node;
        var centre = MPAnimationsHelper.GetScreenCenterInLocalSpace(holder);
        Assert.InRange(MPAnimationsHelper.GetCanvasCenter().Length(), 0, .1f);
        Assert.InRange(Vector2.Distance(centre, MPAnimationsHelper.GetTargetPositionInLocalSpace(holder, Screen.MainCanvas!.Node.Position)), 0, .1f);
        // The holder must lie well away from the centre. If it stood there, the conversion would
        // give about zero and the comparison above would prove little.
        Assert.True(centre.Length() > 100);
    }

    [Fact]
    public void A_reward_beside_the_road_lights_up_once_it_is_reached()
    {
        Begin(progress: .3f);
        var background = new Image();
        var view = new PathRewardView(new Image(), background);
        view.Setup(MPService.Instance.GetMilestones()[0].PathRewards[1]!, .5f);
        view.CheckProgress(.4f);
        Assert.Equal(view.LockedColor, background.Tint);
        // Reaching the threshold of .5 exactly is enough to unlock. The later call with .1 shows
        // that a lower progress does not lock the reward again.
        view.CheckProgress(.5f);
        view.CheckProgress(.1f);
        Assert.Equal(view.UnlockedColor, background.Tint);
    }

    [Fact]
    public void Only_the_sheets_near_the_window_exist_and_what_lies_ahead_is_out_of_reach()
    {
        Begin(progress: .3f, level: 10);
        Screen.TryShowPanel(null);
        game!.StepSeconds(1);
        Drag(up: false);
        // From level 10 the road can be dragged no further than the next milestone, 11.
        Assert.Equal([9, 10, 11], Shown());

        for (int i = 0; i < 30; i++) Drag(up: true);
        Assert.Equal([0, 1], Shown());
        // Counts hidden sheets too. After travelling from 11 to 0 there are still at most seven,
        // so sheets are reused and not built for each milestone.
        Assert.InRange(Path.Node.GetAllBelow<MilestoneView>().Count, 4, 7);
    }

    /// <summary>
    /// The game goes first because its data lies in the folder that is deleted next.
    /// </summary>
    public void Dispose()
    {
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Pooled sheets need not hang in the order of the road, so the indices are sorted before they
    /// are compared.
    /// </summary>
    private static int[] Shown() =>
        [.. Path.Node.GetAllBelow<MilestoneView>().Where(view => view.Node.Active).Select(view => view.Data!.Index).Order()];

    /// <summary>
    /// Turns the node's position into screen space through its canvas. Time passes between press
    /// and lift so that the game sees them as separate events.
    /// </summary>
    private void Tap(Node node)
    {
        var at = node.GetInParents<Canvas>()!.ToScreen(node.Position);
        game!.Stage.Fingers.Press(0, at);
        game.StepSeconds(.05f);
        game.Stage.Fingers.Lift(0, at);
        game.StepSeconds(.05f);
    }

    /// <summary>
    /// Pulls the finger 800 units in eight moves with a frame after each, then leaves .6 seconds
    /// for the road to come to rest.
    /// </summary>
    private void Drag(bool up)
    {
        var (low, high) = (new Vector2(20, 300), new Vector2(20, 1100));
        var fingers = game!.Stage.Fingers;
        fingers.Press(0, up ? low : high);
        game.StepSeconds(.03f);
        for (int i = 1; i <= 8; i++)
        {
            fingers.Move(0, Vector2.Lerp(up ? low : high, up ? high : low, i / 8f));
            game.StepSeconds(.016f);
        }
        fingers.Lift(0, up ? high : low);
        game.StepSeconds(.6f);
    }

    /// <summary>
    /// The steps pass the first card at .25, fill milestone 0, cross over and end at .5. A replay
    /// stores nothing, so callers begin with level 1 and .5 to make the stored state agree with its
    /// end.
    /// </summary>
    private static MilestoneProgressionShowPayload FromFirstMilestoneToSecond() => new()
    {
        StartProgress = .2f, EndMilestoneIndex = 1, EndProgress = .5f,
        Steps = { new ProgressFillStep(0, .25f), new RewardStep(0, 0), new ProgressFillStep(0, 1), new MilestoneTransitionStep(0, 1), new ProgressFillStep(1, .5f) },
    };

    /// <summary>
    /// Checks before stepping, so a condition that already holds costs no time. The limit is 60
    /// seconds of the game's clock, not of real time.
    /// </summary>
    private void WaitFor(Func<bool> condition)
    {
        double limit = game!.Stage.Clock.Time + 60;
        while (!condition())
        {
            Assert.True(game.Stage.Clock.Time < limit, "It never happens.");
            game.StepSeconds(.02f);
        }
    }

    /// <summary>
    /// Each call gets a folder of its own, so nothing is carried over. The values must be stored
    /// before WaitUntilReady lets the game run, and DelayAdsUntilGames is set last, so it wins over
    /// the same key in config.
    /// </summary>
    private void Begin(float progress, int level = 0, int opened = 1, Dictionary<string, string>? config = null)
    {
        game?.Dispose();
        string data = Directory.CreateDirectory(System.IO.Path.Combine(folder, Guid.NewGuid().ToString())).FullName;
        game = new StartedGame(data, DateTimeOffset.UnixEpoch.AddYears(56), new() { Published = new(config ?? []) { ["DelayAdsUntilGames"] = "true" } });
        var stored = game.Stage.Preferences;
        stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
        stored.SetInt("user.level.index", level);
        stored.SetFloat("user.level.progress", progress);
        stored.SetInt("UserOpenedMP", opened);
        stored.SetInt("CustomizePressCount", 1);
        game.WaitUntilReady();
    }
}
