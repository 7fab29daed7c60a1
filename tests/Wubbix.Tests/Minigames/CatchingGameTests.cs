/*
 * Plays the catching game, Muncher, in which a head moves between five lanes, numbered from 0, to
 * catch what falls and avoid bombs. The tests move it by taps, strokes and keys, or call the
 * game's own methods to reach a later state quickly. All of them go through the one open game,
 * which is new for each test.
 */
using Wubbix.Minigames;

namespace Wubbix.Tests.Minigames;

public sealed class CatchingGameTests : IDisposable
{
    private readonly OpenGame open = new(MinigameTable.Muncher);

    private MuncherGameManager Manager => (MuncherGameManager)open.Manager;
    private MuncherGame Game => Manager.Game;

    public void Dispose() => open.Dispose();

    [Fact]
    public void The_first_bite_ends_the_lesson_and_every_third_one_pays()
    {
        open.Game.StepSeconds(3);
        Assert.Equal(4, Lives());
        // This is the place of lane 4, where the lesson has its bite.
        open.Game.Tap(516, 1000);
        open.Game.StepSeconds(4);
        Assert.True(UserData.GetTutorialDone("Muncher"));
        while (Game.Round < 2) Game.ItemCollected();
        // Two rounds are complete, and each of the first two pays 10 coins and a crown.
        Assert.Equal((20, 2), (Manager.GetGameCoins(), Manager.GetGameCrowns()));
        Assert.Equal(Manager.GetGamePoints(), UserData.GetHighScore("Muncher"));
        Assert.Empty(open.Game.Errors);
    }

    /// <summary>
    /// The head starts in lane 2. Strokes of 45 and 100 to the right both lead to lane 3, while 216
    /// leads to lane 4, under the finger.
    /// </summary>
    [Theory]
    [InlineData(300, 345, 3)]
    [InlineData(300, 400, 3)]
    [InlineData(300, 516, 4)]
    [InlineData(300, 200, 1)]
    public void A_flick_moves_the_head_by_one_lane_and_a_drag_to_the_finger(float from, float to, int lane)
    {
        open.Game.Stroke(from, 1000, to, 1000, frames: 5);
        open.Game.StepSeconds(.5f);
        Assert.Equal(lane, Game.Basket.CurrentSpot);
    }

    [Fact]
    public void The_arrows_of_a_keyboard_move_the_head_unless_a_popup_is_open()
    {
        // From lane 2 the keys lead to 3, 4 and back to 3. They are pressed with no time between
        // them, and each one counts.
        Press(Key.Right, Key.Right, Key.Left);
        Assert.Equal(3, Game.Basket.CurrentSpot);
        CommonUIManager.GamePausePanel!.Show(inDressup: false);
        Press(Key.Left);
        Assert.Equal(3, Game.Basket.CurrentSpot);

        void Press(params ReadOnlySpan<Key> keys)
        {
            foreach (var key in keys) Stage.Current.Keys.Press(key);
            open.Game.StepSeconds(.1f);
        }
    }

    [Fact]
    public void Misses_end_the_game_and_bombs_harm_only_the_mouth()
    {
        UserData.SetTutorialDone("Muncher");
        Game.Clear();
        // The head waits in lane 0 while the bomb falls in lane 4, so it is missed and costs no
        // life.
        Game.Basket.GoTo(0);
        Game.SpawnNow(isBomb: true, lane: 4);
        open.Game.StepSeconds(5);
        Assert.Equal(4, Lives());
        for (int i = 0; i < 4; i++) Game.Fail();
        Assert.Equal(MuncherGame.State.OFF, Game.Now);
        Game.StartRound();
        for (int i = 0; i < 4; i++) Game.Fail();
        open.Game.StepSeconds(3);
        Assert.Equal(GameManagerBase.State.SHOW_WIN, Manager.Now);
    }

    [Theory]
    [InlineData(0, 0, .7f, 10)]
    [InlineData(1, .2f, .667f, 10)]
    [InlineData(4, .217f, .567f, 20)]
    [InlineData(40, .8f, .4f, 110)]
    public void Later_rounds_are_faster_and_pay_more(int round, float bombs, float shortestPause, int coins)
    {
        var pace = MuncherPace.Of(round);
        // Rounded to three digits because values such as .667 are not exact.
        Assert.Equal((bombs, shortestPause, coins), (MathF.Round(pace.BombProb, 3), MathF.Round(pace.MinInterval, 3), pace.Coins));
    }

    /// <summary>
    /// Reads the number the player sees, so the display is tested along with the count.
    /// </summary>
    private int Lives() => int.Parse(Manager.MuncherProgressPanel.Node.Find("LivesText")!.Get<Label>()!.Text);
}
