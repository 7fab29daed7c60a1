/*
 * Plays the jumping minigame from the first climb to the last life, including the friend, the
 * obstacles and the video that brings lives. Each test opens its own game, and most replace the
 * running round by one of their own through Play, so that bars and obstacles suit the case. Climb
 * and Miss then steer the pet by watching the next bar and tapping at the right or the wrong
 * moment. Both read the live game between small time steps, so they depend on the round having
 * been started first.
 */
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

public class JumpGameTests
{
    [Fact]
    public void A_beginner_reaches_the_friend_and_is_led_home()
    {
        using var open = new OpenGame(MinigameTable.Petjump);
        var manager = (PetjumpGameManager)open.Manager;
        Assert.Equal(manager.LevelSet.Round(0).BarCount, manager.Game.Bars.Count);
        Climb(open);
        open.Game.StepSeconds(5);
        Assert.Equal((1, 10), (manager.GetGameCrowns(), manager.GetGameCoins()));
        // The second press must not pay again: the gain stays at 10 and the quit is counted once.
        open.Press("PetjumpProgressPanel", "QuitButton", times: 2);
        open.Game.StepSeconds(3);
        Assert.Equal((10, WubbixManager.State.Play, false), (open.Gain, WubbixManager.Instance!.GetAppState(), GamesMenu.Instance!.IsActive));
        Assert.Equal((true, 1), (UserData.GetTutorialDone("Petjump"), open.Game.Count("PetjumpGameQuit")));

        MinigameTable.Petjump.Open();
        open.Game.StepSeconds(1.5f);
        // Opening the game again makes a new manager, while open.Manager still refers to the first
        // one. With the tutorial done, play starts at round index 1 instead of 0.
        var again = (PetjumpGameManager)AppManager.CurrentGame!;
        Assert.Equal((0, again.LevelSet.Round(1).BarCount), (again.GetGameCrowns(), again.Game.Bars.Count));
        open.Press("PetjumpProgressPanel", "QuitButton");
        open.Game.StepSeconds(1);
        Assert.True(CommonUIManager.GameQuitPopup!.Node.Active);
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Nobody_is_shown_the_way_home_in_every_round()
    {
        using var open = new OpenGame(MinigameTable.Petjump);
        Assert.Equal((true, false), (IsPointing(1), IsPointing(2)));

        bool IsPointing(int round)
        {
            open.Manager.DebugPlayRound(round);
            open.Game.StepSeconds(2);
            // A finger that is still waiting for its delay doesn't count as pointing, hence the
            // two seconds before this.
            return FingerPanel.Instance!.IsActive(delayCountsActive: false);
        }
    }

    [Fact]
    public void Who_falls_begins_again_below_the_same_bars_until_no_life_is_left()
    {
        using var open = new OpenGame(MinigameTable.Petjump);
        var game = ((PetjumpGameManager)open.Manager).Game;
        Play(open, new() { BarCount = 6, Speed = 9, Range = 1, ObstacleProb = .6f, ObstacleTypes = PetjumpObstacleType.ThinningBar | PetjumpObstacleType.Fence });
        // A copy, so that bars which are replaced or reordered in the game's own list after a fall
        // show up in the comparison.
        PetjumpBar[] bars = [.. game.Bars];
        // A game starts with four lives. Each pass checks the fresh start, loses one life and
        // waits for the pet to come back, and after the fourth the game ends instead.
        for (int life = 4; life > 0; life--)
        {
            Assert.Equal((PetjumpGame.State.PLAY, PetjumpPlayer.State.START), (game.Now, game.Player.Now));
            Assert.Equal(bars, game.Bars);
            Miss(open);
            // A pet that has just been hit can't jump.
            Assert.False(game.TryJump());
            open.Game.StepSeconds(3);
        }
        open.Game.StepSeconds(1);
        Assert.Equal((GameManagerBase.State.SHOW_WIN, true), (open.Manager.Now, CommonUIManager.GameSuccessPopup!.Node.Active));
        Assert.Equal(1, open.Game.Count("PetjumpGameEnded"));
    }

    [Fact]
    public void A_video_brings_two_more_lives_and_the_same_tower()
    {
        using var open = new OpenGame(MinigameTable.Petjump, ("MinGameRoundsForAdAfterFirst", "99"));
        // OpenGame has just set the ads to never answer, so this must come after it, and before
        // the retry that begins the game with ads at hand.
        AdManager.Trouble = Trouble.None;
        TestAds.Begin();
        open.Manager.OnRetry();
        var game = ((PetjumpGameManager)open.Manager).Game;
        Play(open, new() { BarCount = 4, Speed = 9, Range = 1 });
        PetjumpBar[] bars = [.. game.Bars];
        // Takes three of the four lives, so that the next miss is the last one and brings up the
        // offer to continue.
        open.Manager.AddLives(-3);
        Miss(open);
        open.Game.StepSeconds(2);
        Assert.Equal(PetjumpGame.State.CONTINUE_POPUP, game.Now);
        open.Game.StepSeconds(1);
        open.Press("GameContinuePopup", "WatchButton");
        open.Game.StepSeconds(6);
        TestAds.WatchToTheEnd();
        open.Game.StepSeconds(2);
        Assert.Equal((PetjumpGame.State.PLAY, PetjumpPlayer.State.START), (game.Now, game.Player.Now));
        Assert.Equal(bars, game.Bars);
        // Losing one life after the video must still leave another, which shows that it brought
        // more than one.
        Miss(open);
        open.Game.StepSeconds(3);
        Assert.Equal((PetjumpGame.State.PLAY, true), (game.Now, ((PetjumpGameManager)open.Manager).HasLives()));
    }

    /// <summary>
    /// After the same 3.4 seconds of waiting the pet has fallen from a thinning bar, but still
    /// stands on a shaking one.
    /// </summary>
    [Theory]
    [InlineData(PetjumpObstacleType.ThinningBar, PetjumpPlayer.State.FALL)]
    [InlineData(PetjumpObstacleType.ShakingBar, PetjumpPlayer.State.BAR)]
    public void Standing_still_is_safe_unless_the_bar_melts(PetjumpObstacleType type, PetjumpPlayer.State later)
    {
        using var open = new OpenGame(MinigameTable.Petjump);
        var game = ((PetjumpGameManager)open.Manager).Game;
        Play(open, new() { BarCount = 3, Speed = .5f, Range = .3f, ObstacleProb = 1, ObstacleTypes = type });
        // Slow bars with a small range let both taps land without any aiming.
        for (int i = 0; i < 2; i++)
        {
            open.Game.Tap(300, 800);
            open.Game.StepSeconds(.5f);
        }
        Assert.Equal(PetjumpPlayer.State.BAR, game.Player.Now);
        open.Game.StepSeconds(3.4f);
        Assert.Equal(later, game.Player.Now);
    }

    /// <summary>
    /// Six bars have four between the first and the last. A share of .5 with two types gives three
    /// obstacles, which is half of six, dealt in turn as fence, swing, fence. Canons are in neither
    /// count, so that row only shows that no other type slips in.
    /// </summary>
    [Theory]
    [InlineData(.5f, PetjumpObstacleType.Fence | PetjumpObstacleType.Swing, 2, 1)]
    [InlineData(1, PetjumpObstacleType.Canon, 0, 0)]
    [InlineData(.5f, PetjumpObstacleType.None, 0, 0)]
    public void Obstacles_take_turns_on_the_bars_between(float share, PetjumpObstacleType types, int fences, int bees)
    {
        using var stage = new OpenGame(MinigameTable.Petjump);
        var dealt = new PetjumpRoundData { BarCount = 6, ObstacleProb = share, ObstacleTypes = types }.DealObstacles();
        Assert.Equal((4, fences, bees), (dealt.Length, dealt.Count(type => type == PetjumpObstacleType.Fence), dealt.Count(type => type == PetjumpObstacleType.Swing)));
    }

    [Fact]
    public void The_friend_can_come_down_to_the_pet_as_well()
    {
        using var open = new OpenGame(MinigameTable.Petjump);
        var (manager, game) = ((PetjumpGameManager)open.Manager, ((PetjumpGameManager)open.Manager).Game);
        game.Target.JumpTo(game.Player);
        open.Game.StepSeconds(1);
        // The friend's jump down to the pet brings the same 10 coins as the climb up to the
        // friend.
        Assert.Equal((PetjumpTarget.State.PET, 10), (game.Target.Now, manager.GetGameCoins()));
        game.Clear();
        game.StartRound(new(), showIndex: 1);
        game.Player.FlyToStart();
        open.Game.StepSeconds(.5f);
        Assert.Equal((PetjumpPlayer.State.WAIT, PetjumpGame.State.CLEAR), (game.Player.Now, game.Now));
    }

    /// <summary>Taps whenever the next bar is just above.</summary>
    private static void Climb(OpenGame open)
    {
        var game = ((PetjumpGameManager)open.Manager).Game;
        // The frame limit, about 99 seconds of game time, ends the loop if the friend is never
        // reached.
        for (int frame = 0; game.Now == PetjumpGame.State.PLAY && frame < 3000; frame++)
        {
            if (IsAbove(game)) open.Game.Tap(300, 800);
            open.Game.StepSeconds(.033f);
        }
    }

    /// <summary>
    /// The bar's middle must be less than 60 from the pet. With edges at -40 and 100 the middle is
    /// 30, so a pet at 0 jumps; with edges at 20 and 160 it is 90, so it waits.
    /// </summary>
    private static bool IsAbove(PetjumpGame game) =>
        game.Player.CanJump() && game.NextBar is { Now: PetjumpBar.State.MOVE } bar && MathF.Abs((bar.EdgeL + bar.EdgeR) / 2 - game.Player.PlayerObject.LocalPosition.X) < 60;

    private static void Play(OpenGame open, PetjumpRoundData round)
    {
        var game = ((PetjumpGameManager)open.Manager).Game;
        // The round that OpenGame started is cleared first, and the wait afterwards lets the new
        // one get ready for taps.
        game.Clear();
        game.StartRound(round, showIndex: 2);
        open.Game.StepSeconds(1.6f);
    }

    private static void Miss(OpenGame open)
    {
        var game = ((PetjumpGameManager)open.Manager).Game;
        // Waits until even the left edge of the next bar is at 60 or more, so that the jump is
        // sure to miss it. NextBar must exist, so this can't be called on top of the tower.
        for (int frame = 0; game.NextBar!.EdgeL < 60 && frame < 3000; frame++) open.Game.StepSeconds(.033f);
        open.Game.Tap(300, 800);
        open.Game.StepSeconds(.6f);
        Assert.Equal(PetjumpPlayer.State.HIT, game.Player.Now);
    }
}
