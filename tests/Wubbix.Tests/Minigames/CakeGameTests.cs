/*
 * Plays the cake game, Zazere, through OpenGame, which starts a whole game with this minigame
 * open. Taps place candles, StepSeconds lets time pass, and the tests then read the state of the
 * manager, its round and the popups. Some replace the running round by Clear and StartRound with a
 * speed and goal of their own, so that the outcome of each tap is known. Coins count as paid once
 * they show in open.Gain; until then they are pending.
 */
using Wubbix.Minigames;
using Wubbix.Pet;

namespace Wubbix.Tests.Minigames;

public class CakeGameTests
{
    [Fact]
    public void Two_tiles_that_are_tapped_at_once_open_one_game()
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        // In the second turn Memory has been opened before, so the same race is run again with a
        // game that was already visited.
        for (int i = 0; i < 2; i++)
        {
            open.Manager.UserQuit();
            open.Game.StepSeconds(2);
            // Both are opened with no time between them. The first one wins, and the node of
            // Zazere stays inactive.
            MinigameTable.Memory.Open();
            MinigameTable.Zazere.Open();
            open.Game.StepSeconds(2);
            Assert.Equal(("Memory", false), (AppManager.CurrentGame!.GameID, open.Manager.Node.Active));
            AppManager.CurrentGame.UserQuit();
            open.Game.StepSeconds(2);
        }
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void A_round_is_won_by_finger_and_pays()
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        var manager = (ZazereGameManager)open.Manager;
        int goal = manager.LevelSet.Round(0).Goal;
        for (int i = 0; i < goal; i++)
        {
            open.Game.Tap(300, 800);
            // Gives the candle time to land and the cake time to turn, so that the next candle
            // finds a free place.
            open.Game.StepSeconds(.6f);
        }
        Assert.Equal(goal, manager.Game.NeedlesCorrect);
        open.Game.StepSeconds(3.5f);
        // The coins are earned but still pending here. They reach open.Gain by the end of the way
        // out through both popups.
        Assert.Equal((10, 1, 10), (manager.GetGameCoins(), manager.GetGameCrowns(), UserData.PendingGameCoins));
        // The round is over but the game goes on, so just the round has been reported.
        Assert.Equal((1, 0), (open.Game.Count("ZazereRoundEnded"), open.Game.Count("ZazereGameEnded")));
        open.Press("ZazereProgressPanel", "QuitButton");
        open.Game.StepSeconds(1);
        open.Press("GamePausePopup", "QuitButton");
        open.Game.StepSeconds(3);
        Assert.Equal((10, WubbixManager.State.Play, true), (open.Gain, WubbixManager.Instance!.GetAppState(), GamesMenu.Instance!.IsActive));
        Assert.Empty(open.Game.Errors);
    }

    [Theory]
    [InlineData("true")]
    [InlineData("false")]
    public void A_second_visit_begins_anew_whether_or_not_the_scene_was_kept(string unloads)
    {
        using var open = new OpenGame(MinigameTable.Zazere, ("UnloadGameScenes", unloads));
        open.Game.Tap(300, 800);
        open.Game.StepSeconds(1);
        Assert.Equal(1, ((ZazereGameManager)open.Manager).Game.NeedlesCorrect);
        open.Manager.UserQuit();
        open.Game.StepSeconds(1);
        // The scene stays loaded when the preference is "false", so the second visit meets either
        // a fresh scene or a used one.
        Assert.Equal(unloads == "false", open.Game.Stage.Scenes.IsLoaded(MinigameTable.Zazere.SceneName));
        MinigameTable.Zazere.Open();
        open.Game.StepSeconds(2);
        // Asked for again, because an unloaded scene may come back with another manager.
        var again = (ZazereGameManager)AppManager.CurrentGame!;
        Assert.Equal((0, 0, GameManagerBase.State.PLAY_ROUND), (again.Game.NeedlesCorrect, again.GetGamePoints(), again.Now));
        open.Game.Tap(300, 800);
        open.Game.StepSeconds(1);
        Assert.Equal(1, again.Game.NeedlesCorrect);
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Candles_on_candles_cost_lives_until_the_game_is_lost()
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        var manager = (ZazereGameManager)open.Manager;
        // The cake stands still, so every candle after the first hits it.
        manager.Game.Clear();
        // The goal of 9 is out of reach, so the round can end by lost lives alone.
        manager.Game.StartRound(new() { Speed = 0, Goal = 9 }, showIndex: 1);
        open.Game.StepSeconds(1);
        // The first candle sticks and the next four each cost a life. The state is checked before
        // each tap, so the game must last through three hits and end with the fourth.
        for (int i = 0; i < 5; i++)
        {
            Assert.Equal(GameManagerBase.State.PLAY_ROUND, manager.Now);
            open.Game.Tap(300, 800);
            open.Game.StepSeconds(1);
        }
        Assert.Equal(1, manager.Game.NeedlesCorrect);
        open.Game.StepSeconds(2);
        // SHOW_WIN is also the state in which a lost game shows its result.
        Assert.Equal(GameManagerBase.State.SHOW_WIN, manager.Now);
        Assert.True(CommonUIManager.GameSuccessPopup!.Node.Active);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.9f)]
    [InlineData(1.4f)]
    public void A_won_round_pays_whoever_leaves_at_once(float seconds)
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        var game = ((ZazereGameManager)open.Manager).Game;
        game.Clear();
        // With a goal of 1 a single candle wins the round.
        game.StartRound(new() { Goal = 1 }, showIndex: 1);
        open.Game.StepSeconds(1);
        open.Game.Tap(300, 800);
        open.Game.StepSeconds(.45f);
        Assert.Equal(ZazereGame.State.END_DELAY, game.Now);
        // The three waits leave the game at different moments after the win. The 10 coins must
        // arrive whichever it is, and once.
        open.Game.StepSeconds(seconds);
        open.Manager.UserQuit();
        open.Game.StepSeconds(1);
        Assert.Equal(10, open.Gain);
    }

    [Fact]
    public void Coming_back_from_the_background_finds_one_question()
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        // Two trips to the background, yet one press on PlayOnButton must leave no popup open.
        open.Game.Stage.Pause(true);
        open.Game.Stage.Pause(false);
        open.Game.Stage.Pause(true);
        open.Game.Stage.Pause(false);
        open.Game.StepSeconds(1);
        open.Press("GameQuitPopup", "PlayOnButton");
        open.Game.StepSeconds(1);
        Assert.False(ModalPanel.IsAnyActive());
    }

    [Fact]
    public void Whoever_thinks_about_leaving_a_lost_round_gets_no_result_meanwhile()
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        var manager = (ZazereGameManager)open.Manager;
        // A game has four lives, so one is left and a single hit loses.
        manager.AddLives(-3);
        manager.Game.Clear();
        manager.Game.StartRound(new() { Speed = 0, Goal = 9 }, showIndex: 1);
        open.Game.StepSeconds(1);
        // The first candle sticks and the second hits it. Half a second later the round is still
        // in the delay before its result, which the next step needs.
        for (int i = 0; i < 2; i++)
        {
            open.Game.Tap(300, 800);
            open.Game.StepSeconds(.5f);
        }
        Assert.Equal(ZazereGame.State.END_DELAY, manager.Game.Now);
        manager.OnCancel();
        // Far longer than the delay, so the result would be there by now if the open question did
        // not hold it back.
        open.Game.StepSeconds(5);
        Assert.False(CommonUIManager.GameSuccessPopup!.Node.Active);
        open.Press("GameQuitPopup", "PlayOnButton");
        open.Game.StepSeconds(2);
        Assert.True(CommonUIManager.GameSuccessPopup.Node.Active);
    }

    /// <summary>
    /// A candle placed at once brings 100 points and one after 10 seconds 55. From 30 seconds on at
    /// the latest it is 5, so slow play still brings something.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(10, 55)]
    [InlineData(30, 5)]
    [InlineData(99, 5)]
    public void Quick_candles_bring_more_points(float seconds, int points)
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        ((ZazereGameManager)open.Manager).PlacedNeedle(seconds);
        Assert.Equal(points, open.Manager.GetGamePoints());
    }
}
