/*
 * Plays the fruit-dropping minigame through an OpenGame, which xUnit creates anew for each test
 * case and Dispose closes. Some tests tap or let the game play itself, while others place fruits
 * directly and step time until they have merged. Results are read from the loose fruits on the
 * board and from the manager's points, coins and state.
 */
using Wubbix.Minigames;

namespace Wubbix.Tests.Minigames;

public sealed class FruitGameTests : IDisposable
{
    private readonly OpenGame open = new(MinigameTable.Fruit);

    private FruitGameManager Manager => (FruitGameManager)open.Manager;
    private FruitGame Game => Manager.Game;
    /// <summary>
    /// Sorted, so expected types must be listed in ascending order, wherever the fruits lie.
    /// </summary>
    private IEnumerable<int> LooseTypes => Game.Fruits.Where(static fruit => fruit.IsLoose).Select(static fruit => fruit.Type).Order();

    public void Dispose() => open.Dispose();

    [Theory]
    [InlineData(150)]
    [InlineData(430)]
    public void A_fruit_falls_where_the_player_taps(float x)
    {
        open.Game.Tap(x, 800);
        open.Game.StepSeconds(.8f);
        var fruit = Assert.Single(Game.Fruits, static fruit => fruit.IsLoose);
        // Screen x 300 is the middle of the board: a tap at 150 lands 150 pixels left of zero, one
        // at 430 lands 130 to the right.
        Assert.Equal((x - 300) * GameBoard.Pixel, fruit.Node.Position.X, .05f);
    }

    /// <summary>
    /// The points in these rows are five times the merged type: two 3s give 15, two 2s give 10. Two
    /// 8s give 40 and leave nothing behind, and pay 40 coins instead of 5.
    /// </summary>
    [Theory]
    [InlineData(2, new[] { 3, 3 }, new[] { 4 }, 15, 5)]
    // One that touches two equal ones merges only once.
    [InlineData(2, new[] { 2, 2, 2 }, new[] { 2, 3 }, 10, 5)]
    [InlineData(3, new[] { 1, 2 }, new[] { 1, 2 }, 0, 0)]
    [InlineData(3, new[] { 8, 8 }, new int[0], 40, 40)]
    public void Equal_fruits_become_the_next_one(float seconds, int[] types, int[] left, int points, int coins)
    {
        for (int i = 0; i < types.Length; i++) Game.AddFruit(types[i], new(.5f * i - .5f, -4.6f, 0));
        open.Game.StepSeconds(seconds);
        Assert.Equal(left, LooseTypes);
        Assert.Equal((points, coins), (Manager.GetGamePoints(), Manager.GetGameCoins()));
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void A_full_crate_ends_the_game_which_pays_and_can_be_played_again()
    {
        Game.LetAIPlay();
        // The limit on drops keeps a game that never fills up from hanging the test.
        for (int drops = 0; drops < 500 && Manager.IsPlaying; drops++) open.Game.StepSeconds(2);
        Assert.False(Manager.IsPlaying);
        int coins = Manager.GetGameCoins();
        open.Game.StepSeconds(9);
        // Crowns are the coins divided by 50, rounded up, so 51 coins would give 2. Dividing by a
        // float keeps the fraction that Ceiling needs.
        Assert.Equal((GameManagerBase.State.SHOW_WIN, (int)MathF.Ceiling(coins / 50f)), (Manager.Now, Manager.GetGameCrowns()));
        Manager.ShowGameOver();
        CommonUIManager.GameOverPopup!.Hide();
        Manager.OnRetry();
        open.Game.StepSeconds(1);
        Assert.Equal((true, 0, 0), (Manager.IsPlaying, Manager.GetGamePoints(), LooseTypes.Count()));
        Assert.Empty(open.Game.Errors);
    }

    [Theory]
    [InlineData(false, "state: PLAY")]
    [InlineData(true, "state: GAME_OVER_DELAY")]
    public void Whoever_leaves_is_counted_with_what_the_game_was_doing(bool isOver, string state)
    {
        if (isOver) Manager.GameOver();
        Manager.UserQuit();
        Assert.Contains(state, open.Game.Details["FruitGameQuit"].Split(", "));
    }

    [Fact]
    public void Ten_hasty_drops_are_kept_and_no_more()
    {
        for (int i = 0; i < 15; i++) Game.DropFruit();
        int dropped = 0;
        var seen = new HashSet<Fruit>();
        for (int i = 0; i < 300; i++)
        {
            // Small steps, so that a fruit which hangs only briefly is still seen.
            open.Game.StepSeconds(1 / 30f);
            // Those that hang from the pet are about to be dropped, but for the last one.
            if (Game.Fruits.FirstOrDefault(static fruit => !fruit.IsLoose) is not { } waiting) seen.Clear();
            else if (seen.Add(waiting)) dropped++;
        }
        // Eleven fruits are seen hanging, and the eleventh stays there, which leaves ten drops out
        // of fifteen calls.
        Assert.Equal(10, dropped - 1);
    }
}
