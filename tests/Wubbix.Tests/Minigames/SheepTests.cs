/*
 * Checks the sheep counting game, first by the numbers that SheepRound.Roll deals and then by
 * whole games that are opened with OpenGame and played by taps. The played tests cast the manager
 * to SheepGameManager to reach the running game, and compare its answers with Num to tap a right
 * or a wrong one. StepSeconds moves the game on, so a tap or an ending is stepped past before its
 * result is checked.
 */
using Wubbix.Minigames;

namespace Wubbix.Tests.Minigames;

public class SheepTests
{
    private const int Sheep = 49;

    [Theory]
    [InlineData(0, 2, 4, 10)]
    [InlineData(1, 2, 7, 9.96f)]
    [InlineData(2, 2, 10, 9.85f)]
    [InlineData(14, 2, 46, 4.36f)]
    [InlineData(25, 2, 48, .5f)]
    [InlineData(60, 2, 48, .5f)]
    public void Later_rounds_have_more_sheep_and_less_time(int index, int least, int most, float seconds)
    {
        // The seed makes each run roll the same rounds. The bounds are compared with the least and
        // most counts really rolled, so it takes many rounds to reach both ends.
        var random = new Random(1);
        var rounds = Enumerable.Range(0, 2000).Select(_ => SheepRound.Roll(index, Sheep, random)).ToList();
        Assert.Equal((least, most), (rounds.Min(static round => round.Count), rounds.Max(static round => round.Count)));
        foreach (var round in rounds)
        {
            Assert.Equal(seconds, round.Seconds, .1f);
            Assert.Contains(round.Count, round.Answers);
            Assert.Equal(3, round.Answers.Distinct().Count());
            Assert.All(round.Answers, answer => Assert.InRange(answer, least, most));
        }
    }

    [Fact]
    public void Right_answers_pay_and_a_beginner_cant_be_wrong()
    {
        using var open = new OpenGame(MinigameTable.Sheep);
        var game = ((SheepGameManager)open.Manager).Game;
        Assert.DoesNotContain(open.Manager.Node.SelfAndBelow, static node => node is { Name: "FlyingCoin", ActiveInScene: true });
        open.Game.StepSeconds(20);
        // A wrong tap in the tutorial leaves the game in PLAY and the tutorial undone, so the
        // right answer can still be given.
        Answer(open, isRight: false);
        Assert.Equal((SheepGame.State.PLAY, false), (game.Now, UserData.GetTutorialDone("Sheep")));
        for (int i = 0; i < 3; i++)
        {
            Assert.Equal(game.Num, game.AllSheep.Count(static sheep => sheep.Now == SheepItem.State.IDLE));
            Answer(open, isRight: true);
            open.Game.StepSeconds(1.6f + 2);
        }
        Assert.Equal((35, 3), (open.Manager.GetGameCoins(), open.Manager.GetGameCrowns()));
        open.Manager.OnCancel();
        Assert.True(CommonUIManager.GamePausePopup!.Node.Active);
        // Pressed twice, yet the gain below stays at 35: leaving pays once.
        open.Press("GamePausePopup", "QuitButton", times: 2);
        open.Game.StepSeconds(2);
        Assert.Equal(35, open.Gain);
        Assert.Empty(open.Game.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_round_ends_without_an_offer_and_later_ones_may_be_played_again(bool isFirst)
    {
        using var open = new OpenGame(MinigameTable.Sheep);
        Ads.AdManager.Trouble = Services.Trouble.None;
        UserData.SetTutorialDone("Sheep");
        open.Manager.Reset();
        // A fresh Reset stands at the first round, so one SetNextRound is enough to reach a round
        // that offers a continue.
        if (!isFirst) open.Manager.SetNextRound();
        // Nobody answers until the time is up.
        open.Game.StepSeconds(15);
        Assert.Equal((!isFirst, isFirst), (CommonUIManager.GameContinuePopup!.Node.Active, CommonUIManager.GameSuccessPopup!.Node.Active));
    }

    [Theory]
    [InlineData(-.5f, 100)]
    [InlineData(8.9f, 15)]
    [InlineData(10, 10)]
    public void Who_counts_fast_gets_more_points(float seconds, int points)
    {
        using var open = new OpenGame(MinigameTable.Sheep);
        ((SheepGameManager)open.Manager).CountRight(seconds, 10);
        Assert.Equal(points, open.Manager.GetGamePoints());
    }

    private static void Answer(OpenGame open, bool isRight)
    {
        var game = ((SheepGameManager)open.Manager).Game;
        // Read from the left: whether the value matches Num is compared with isRight. With Num 5
        // and the answers 4, 5 and 6, false picks 4 and true picks 5.
        open.Game.Tap(game.Answers.First(answer => answer.Val == game.Num == isRight).Node);
        open.Game.StepSeconds(.1f);
    }
}
