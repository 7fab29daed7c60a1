/*
 * Plays the puffer minigame, where chains of one colour are drawn in a jar of 30 balls, and checks
 * goals, moves, locks, bombs, shuffling and the tutorial. Most tests call Fill to get a full jar
 * at rest, then Chain to colour neighbouring balls, and Draw to pull the finger over them. Wanted
 * and Unwanted give a colour that does or doesn't count towards the current round's goals, so they
 * must be read after Fill. Chain changes the jar itself, which makes the outcome independent of
 * how the balls fell.
 */
using Wubbix.Minigames;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

public sealed class PuffersGameTests : IDisposable
{
    private readonly OpenGame open = new(MinigameTable.Puffers);

    private PuffersManager Manager => (PuffersManager)open.Manager;
    private PuffersGame Game => Manager.Game;
    private int Wanted => Manager.CurrentRound.Goals[0].Type;
    private int Unwanted => Enumerable.Range(0, PufferKind.All.Count).First(type => !Manager.CurrentRound.IsGoal(type));

    public void Dispose() => open.Dispose();

    [Fact]
    public void The_first_chain_is_shown_and_only_it_can_be_touched()
    {
        List<string> opened = [];
        // Collects the name of each popup that opens, so that the test can tell later that pause
        // and quit opened once each.
        ModalPanel.OnEnableAction += opened.Add;
        // A jar without a chain is shuffled first.
        for (int i = 0; i < 20 && !Game.Puffers.Any(static ball => ball.Hidden); i++) open.Game.StepSeconds(1);
        open.Game.StepSeconds(1);
        // Copied into arrays because the jar changes later, while the shown balls are still needed
        // for drawing.
        PufferBall[] shown = [.. Game.Puffers.Where(static ball => !ball.Hidden)], hidden = [.. Game.Puffers.Where(static ball => ball.Hidden)];
        Assert.Equal((3, 27), (shown.Length, hidden.Length));
        Assert.Single(shown.Select(static ball => ball.Type).Distinct());
        open.Game.Tap(hidden[0].Node);
        // A tap on a hidden ball must not begin a chain.
        Assert.Equal(PuffersGame.State.PLAY_IDLE, Game.Now);
        open.Press("PuffersGame", "PauseButton");
        open.Game.StepSeconds(1);
        open.Press("GamePausePanel", "PlayOnButton");
        open.Press("PuffersGame", "QuitButton");
        open.Game.StepSeconds(1);
        open.Press("GameQuitPopup", "PlayOnButton");
        open.Game.StepSeconds(1);
        Assert.Equal((1, 1), (opened.Count(static popup => popup == "GamePausePanel"), opened.Count(static popup => popup == "GameQuitPopup")));
        // The middle ball touches all three, itself included. Drawing from one end through it to
        // the other keeps every step between neighbours, which an arbitrary order would not.
        var middle = shown.First(ball => Array.TrueForAll(shown, other => PufferBall.CheckConnect(ball, other, .1f)));
        Draw([shown.First(ball => ball != middle), middle, shown.Last(ball => ball != middle)]);
        open.Game.StepSeconds(2);
        // The three popped balls have been replaced, so the jar holds 30 again.
        Assert.Equal((30, true, false), (Game.Puffers.Count, UserData.GetTutorialDone("Puffers"), Game.Puffers.Any(static ball => ball.Hidden)));
        // The display, with the coins to come, is before the jar again.
        Assert.Equal(0, Manager.PuffersProgressPanel.Node.Order);
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void A_round_is_won_by_finger_and_pays_even_with_the_last_move()
    {
        // One move and a goal of three: the same chain uses up the moves and reaches the goal, and
        // winning must come first.
        Fill(new() { Moves = 1, TypeCount = 2, Goals = [3] });
        Draw(Chain(3, Wanted));
        open.Game.StepSeconds(7);
        // Three puffers at 20 points each make 60.
        Assert.Equal((10, 1, 60), (Manager.GetGameCoins(), Manager.GetGameCrowns(), Manager.GetGamePoints()));
        Assert.Equal((2, 1, PuffersGame.State.PLAY_IDLE), (Manager.CurrentRound.ShowIndex, open.Game.Count("PuffersRoundEnded"), Game.Now));
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Whoever_leaves_while_the_last_puffers_pop_has_won_the_round()
    {
        Fill(new() { TypeCount = 2, Goals = [3] });
        Draw(Chain(3, Wanted));
        // Checked without stepping time, so the puffers are still popping and the reward hasn't
        // been given when the player leaves.
        Assert.Equal(PuffersGame.State.PLAY_DONE, Game.Now);
        Manager.UserQuit();
        open.Game.StepSeconds(1);
        Assert.Equal(10, open.Gain);
    }

    [Fact]
    public void Without_a_move_left_the_game_is_lost()
    {
        Fill(new() { Moves = 1, Goals = [9] });
        // A colour outside the goals uses the only move without bringing the round closer to its
        // end.
        Draw(Chain(3, Unwanted));
        open.Game.StepSeconds(6);
        Assert.Equal((GameManagerBase.State.SHOW_WIN, 0), (Manager.Now, Manager.GetGameCoins()));
    }

    [Fact]
    public void A_video_gives_five_more_moves()
    {
        TestAds.Begin();
        // The retry begins a new game after the test ads are in place, and only then is the round
        // filled.
        Manager.OnRetry();
        Fill(new() { Moves = 1, Goals = [9] });
        Draw(Chain(3, Unwanted));
        open.Game.StepSeconds(2);
        Assert.Equal(PuffersGame.State.CONTINUE_POPUP, Game.Now);
        open.Press("GameContinuePopup", "WatchButton");
        open.Game.StepSeconds(1);
        TestAds.WatchToTheEnd();
        open.Game.StepSeconds(1);
        // The chain took the only move, so the five left are those from the video.
        Assert.Equal((5, PuffersGame.State.PLAY_IDLE), (Manager.CurrentRound.MovesLeft, Game.Now));
    }

    /// <param name="locked">How many of the chain are.</param>
    [Theory]
    [InlineData(2, 0, 0, 20)]
    [InlineData(3, 0, 3, 19)]
    [InlineData(3, 1, 2, 19)]
    public void Three_of_a_colour_pop_but_locks_go_first(int length, int locked, int popped, int movesLeft)
    {
        // A goal of nine is out of reach, so the round doesn't end before points and moves are
        // read. The round starts with 20 moves: two balls are no chain and cost none, and with one
        // lock among three only two pop, for 40 points, but the move is spent.
        Fill(new() { Goals = [9] });
        var chain = Chain(length, Unwanted);
        for (int i = 0; i < locked; i++) chain[i].SetLocked(true);
        Draw(chain);
        open.Game.StepSeconds(1.5f);
        Assert.Equal((20 * popped, movesLeft), (Manager.GetGamePoints(), Manager.CurrentRound.MovesLeft));
        Assert.DoesNotContain(chain, static ball => ball.Locked);
    }

    [Fact]
    public void Bombs_set_off_bombs_and_every_puffer_pops_once()
    {
        Fill(new() { Goals = [99] });
        var pair = Chain(2, Unwanted);
        // Only the first bomb is tapped. It must reach its neighbour, and that one clears the rest
        // of the jar.
        pair[0].SetType(-1, BombType.AREA);
        pair[1].SetType(-1, BombType.NUKE);
        open.Game.Tap(pair[0].Node);
        open.Game.StepSeconds(2);
        // The 30 balls less the two bombs are 28, at 20 points each. A puffer that popped twice
        // would raise the sum, and a bomb set off by another costs no move of its own.
        Assert.Equal((28 * 20, 19), (Manager.GetGamePoints(), Manager.CurrentRound.MovesLeft));
        open.Game.StepSeconds(2);
        Assert.Equal(30, Game.Puffers.Count);
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void A_jar_without_a_chain_is_shuffled_until_there_is_one()
    {
        Fill(new() { TypeCount = 5, Goals = [9] });
        foreach (var ball in Game.Puffers)
        {
            // Hardly any two neighbours are alike.
            var near = Game.Puffers.Where(other => other != ball && PufferBall.CheckConnect(ball, other, .15f)).Select(static other => other.Type);
            // Takes the colour that is rarest among the neighbours, the lowest number on a tie.
            // Neighbours of types 0, 0 and 1 give type 2. The query for near is evaluated anew at
            // each count, so it sees the colours already changed in this loop.
            ball.SetType(Enumerable.Range(0, 5).MinBy(type => near.Count(other => other == type)), BombType.NONE);
        }
        bool wasShuffled = false;
        for (int i = 0; i < 40; i++)
        {
            open.Game.StepSeconds(.1f);
            // Remembers the shuffle, which may be over before the loop ends.
            wasShuffled |= Game.Now == PuffersGame.State.RESHUFFLE;
        }
        Assert.True(wasShuffled);
        Assert.Equal(30, Game.Puffers.Count);
    }

    /// <summary>
    /// The highest count that is reached decides: 5 is past 4 but not 6 and earns AREA, while 6 and
    /// 9 earn COLOR. The nuke's count of 3 brings no nuke in these rows.
    /// </summary>
    [Theory]
    [InlineData(3, null)]
    [InlineData(4, BombType.AREA)]
    [InlineData(5, BombType.AREA)]
    [InlineData(6, BombType.COLOR)]
    [InlineData(9, BombType.COLOR)]
    public void Long_chains_earn_the_bomb_that_is_hardest_to_get(int popped, BombType? bomb) =>
        Assert.Equal(bomb, PuffersGame.ChooseBomb(new() { CountForAreaBomb = 4, CountForColorBomb = 6, CountForNukeBomb = 3 }, popped));

    /// <summary>A full jar at rest, for a player who knows the game.</summary>
    private void Fill(PufferRoundData round)
    {
        // Without this the tutorial would hide all but one chain and refuse other balls.
        UserData.SetTutorialDone("Puffers");
        Game.ClearAll();
        Manager.StartRound(round);
        open.Game.StepSeconds(3.5f);
        // A jar without a chain is shuffled first.
        for (int i = 0; i < 20 && Game.Now != PuffersGame.State.PLAY_IDLE; i++) open.Game.StepSeconds(1);
        Assert.Equal(30, Game.Puffers.Count);
    }

    /// <summary>Dyes touching puffers: always the nearest, which a bomb reaches too.</summary>
    private List<PufferBall> Chain(int length, int type)
    {
        // Grows from the first ball by the nearest one not yet taken. The radius is subtracted, so
        // a large ball at distance 1 with radius .3 comes before a small one at .9 with radius .1.
        // Colours are set only after the whole chain is chosen; length can't exceed the number of
        // balls in the jar.
        List<PufferBall> chain = [Game.Puffers[0]];
        while (chain.Count < length) chain.Add(Game.Puffers.Except(chain).MinBy(ball => PufferBall.Distance(chain[^1], ball) - ball.Radius)!);
        foreach (var ball in chain) ball.SetType(type, BombType.NONE);
        return chain;
    }

    /// <summary>
    /// The order of the chain is the path of the finger, so neighbours in the list should touch in
    /// the jar.
    /// </summary>
    private void Draw(IEnumerable<PufferBall> chain) => open.Game.Draw(chain.Select(static ball => ball.Node));
}
