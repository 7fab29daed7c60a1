/*
 * Plays the card-pairs minigame by turning real cards, two at a time, and checks moves, winning,
 * losing and the hand that teaches a new player. Deal replaces the running round by a small one
 * with few moves, and TurnTwo picks a pair that is equal or unequal on purpose by looking at the
 * elements. Both step the clock afterwards, since cards must settle before the next tap.
 */
using Wubbix.Minigames;

namespace Wubbix.Tests.Minigames;

public sealed class PairsGameTests : IDisposable
{
    private readonly OpenGame open = new(MinigameTable.Memory);

    private MemoryGameManager Manager => (MemoryGameManager)open.Manager;
    private MemoryGame Game => Manager.Game;

    public void Dispose() => open.Dispose();

    [Fact]
    public void A_board_without_cards_wins_the_round()
    {
        while (Game.BoardCards.Count > 0) TurnTwo(equal: true);
        open.Game.StepSeconds(4);
        Assert.Equal((10, 1, MemoryGame.State.WAIT_FIRST), (Manager.GetGameCoins(), Manager.GetGameCrowns(), Game.Now));
        // The next round has been dealt by now, so the board is full again.
        Assert.Equal(12, Game.BoardCards.Count);
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Wrong_pairs_cost_moves_once_a_pair_has_been_found_and_the_last_one_loses()
    {
        Deal(new() { Board = MemoryBoardType.Board_12_3x4, Moves = 2 });
        // No pair has been found yet, so this mistake is free and both moves remain.
        TurnTwo(equal: false);
        Assert.Equal(2, Game.MovesLeft);
        TurnTwo(equal: true);
        TurnTwo(equal: false);
        Assert.Equal(1, Game.MovesLeft);
        // A pair on the last move gives the move back.
        TurnTwo(equal: true);
        Assert.Equal((1, MemoryGame.State.WAIT_FIRST), (Game.MovesLeft, Game.Now));
        // This mistake takes the last move, and the game ends.
        TurnTwo(equal: false);
        open.Game.StepSeconds(4);
        Assert.Equal(GameManagerBase.State.SHOW_WIN, Manager.Now);
    }

    [Fact]
    public void A_card_that_is_held_while_the_board_goes_doesn_t_stay_behind()
    {
        // With the tutorial done the first mistake counts at once, though no pair has been found,
        // so the single move is also the last.
        UserData.SetTutorialDone(Manager.GameID);
        Deal(new() { Board = MemoryBoardType.Board_12_3x4, Moves = 1 });
        var first = Game.BoardCards[0];
        open.Game.Tap(first.Node);
        open.Game.StepSeconds(.4f);
        open.Game.Tap(Game.BoardCards.First(card => card.Element != first.Element).Node);
        // The finger goes down on a third card while the wrong pair is still open, and stays there
        // as the board is cleared.
        open.Game.Hold(Game.BoardCards.First(static card => card.Now == MemoryCard.State.CLOSED).Node);
        open.Game.StepSeconds(5);
        Assert.Equal((0, GameManagerBase.State.SHOW_WIN), (Game.BoardCards.Count, Manager.Now));
    }

    [Fact]
    public void The_hand_shows_the_first_pair_however_often_a_card_is_tapped()
    {
        // The tutorial is done only after the second card the hand points to, so two taps on the
        // first must not finish it.
        var first = open.Game.WaitForHand();
        open.Game.Tap(first);
        open.Game.Tap(first);
        open.Game.Tap(open.Game.WaitForHand());
        open.Game.StepSeconds(1);
        Assert.True(UserData.GetTutorialDone(Manager.GameID));
    }

    /// <summary>
    /// An odd number of cards can't be paired, so one side is doubled: 3x3 becomes 3x6 with 18
    /// cards, and 3x5 becomes 6x5 with 30. A name without a size gives 4x4.
    /// </summary>
    [Theory]
    [InlineData("Board_20_4x5", 4, 5)]
    [InlineData("Board_9_3x3", 3, 6)]
    [InlineData("Board_15_3x5", 6, 5)]
    [InlineData("99", 4, 4)]
    public void Every_card_of_a_board_has_a_twin(string board, int width, int height) => Assert.Equal((width, height), MemoryRoundData.SizeOf(board));

    /// <summary>Whoever forgets nothing turns at most one wrong pair fewer than there are pairs.</summary>
    [Fact]
    public void A_perfect_memory_never_loses() => Assert.All(Manager.LevelSet.Rounds, static round => Assert.True(round.Moves >= round.Pairs));

    private void Deal(MemoryRoundData round)
    {
        Game.StartRound(round);
        open.Game.StepSeconds(1.5f);
    }

    private void TurnTwo(bool equal)
    {
        var first = Game.BoardCards[0];
        open.Game.Tap(first.Node);
        open.Game.StepSeconds(.4f);
        // The comparison runs from left to right: whether the elements match is compared with the
        // wish. With equal false, a card of another element is taken, and First throws if there is
        // none left.
        open.Game.Tap(Game.BoardCards.First(card => card != first && card.Element == first.Element == equal).Node);
        open.Game.StepSeconds(1.7f);
    }
}
