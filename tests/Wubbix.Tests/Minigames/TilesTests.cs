/*
 * Checks the tile matching game from its parts up to whole rounds. The first tests take the
 * shipped levels and prove that the layouts and the dealt order can be cleared, using
 * DependenciesStructure for what blocks what and Magazine for the mouth. Small tests then pin down
 * covering, picture choice, level times and tile size. The last ones open the game, tap tiles and
 * follow the manager through winning, losing, a continue, the end of time and quitting.
 */
using System.Numerics;
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

public class TilesTests
{
    /// <summary>
    /// Reads the levels that ship with the game, so a bad edit of the JSON fails here. The host
    /// lives just as long as the reading; the settings are used after it is disposed.
    /// </summary>
    private static SortingGameSettings Shipped()
    {
        using var host = new QuietHost(60, 130);
        return DataFile.Read<SortingGameSettings>("data/minigames/tiles.json", static settings => settings.IsPlayable);
    }

    /// <summary>Whatever is dealt can be cleared, and never needs more than the places in the mouth.</summary>
    [Fact]
    public void Every_deal_can_be_won()
    {
        var settings = Shipped();
        Assert.True(settings.Levels.Length > 1);
        var dealer = new TileDealer(new Random(1));
        for (int deal = 0; deal < 1000; deal++)
        {
            // The remainder walks through the levels in turn, so each of them is dealt many times
            // with different random numbers.
            var level = settings.GetLevel(deal % settings.Levels.Length);
            var places = settings.GetPlaces(level);
            var order = dealer.Deal(places, settings.ItemsSprites.Length, repeats: true);
            Assert.Equal(places.Length, order.Count);
            // The first tile blocks the second when it covers it, so a place is free once nothing
            // left in the graph covers it.
            var graph = new DependenciesStructure<LevelDesignTile>(places, static (a, b) => a.Covers(b));
            var magazine = new Magazine();
            foreach (var (place, picture) in order)
            {
                // Must be asked before the removal: the dealt order counts as playable when each
                // place is already free at its turn.
                Assert.True(graph.IsFree(place));
                graph.RemoveItem(place);
                magazine.Add(Tile(picture.ToString()));
                // Finished triples stay in the magazine, so this holds for long deals just because
                // IsFull doesn't count them.
                Assert.False(magazine.IsFull);
            }
            Assert.Equal(0, magazine.Unmatched);
        }
    }

    /// <summary>Otherwise a tile would look covered and be free.</summary>
    [Fact]
    public void What_lies_on_a_tile_rests_on_it()
    {
        var settings = Shipped();
        foreach (var level in settings.Levels)
        {
            var places = settings.GetPlaces(level);
            foreach (var lower in places)
                if (places.Any(upper => upper.Level > lower.Level && (upper with { Level = lower.Level + 1 }).Covers(lower)))
                    Assert.Contains(places, upper => upper.Covers(lower));
        }
    }

    /// <summary>
    /// The offsets show where overlap ends: 73 across and 77 down still cover, while 74 across or
    /// 78 down don't.
    /// </summary>
    [Theory]
    [InlineData(1, 74, 0, false)] // touches
    [InlineData(1, 73, 77, true)]
    [InlineData(1, 0, 78, false)]
    [InlineData(2, 0, 0, false)] // two layers up
    [InlineData(0, 10, 10, false)]
    public void Only_the_next_layer_covers(int level, float x, float y, bool covers) =>
        Assert.Equal(covers, new LevelDesignTile(level, x, y).Covers(new(0, 0, 0)));

    [Fact]
    public void Things_that_block_each_other_never_come_free()
    {
        // The letters a and b block each other and c waits for b, so nothing is free at first and
        // no sequence can begin.
        var ring = new DependenciesStructure<char>("abc", static (a, b) => (a, b) is ('a', 'b') or ('b', 'a') or ('b', 'c'));
        Assert.Empty(ring.GetPossibleSequence(new(1)));
        ring.RemoveItem('a');
        Assert.Equal(['b'], ring.GetPossibleItems());
        Assert.Equal(['b', 'c'], ring.GetPossibleSequence(new(1)));
        // With a back, b is blocked again. The empty result also shows that asking for a sequence
        // removed nothing: had b been taken out, a would be free now.
        ring.AddItem('a');
        Assert.Empty(ring.GetPossibleItems());
    }

    /// <summary>
    /// Fullness counts what is not in a finished triple. With abcdefa seven tiles lie there and two
    /// equal ones don't help, so it is full; with aabcdea the three equal ones drop out and four
    /// remain.
    /// </summary>
    [Theory]
    [InlineData("abcdefg", "abcdefg", true)]
    [InlineData("abcabc", "aabbcc", false)]
    [InlineData("abcdefa", "aabcdef", true)]
    [InlineData("aabcdea", "aaabcde", false)] // the third one saves the mouth
    [InlineData("aaaaa", "aaaaa", false)]
    public void Equal_tiles_lie_side_by_side_until_the_mouth_is_full(string taken, string lie, bool isFull)
    {
        var magazine = new Magazine();
        foreach (char picture in taken) magazine.Add(Tile(picture.ToString()));
        Assert.Equal((lie, isFull), (string.Concat(magazine.Items.Select(static item => item.Picture)), magazine.IsFull));
    }

    [Theory]
    [InlineData(17, 10, true, 10)]
    [InlineData(6, 3, false, 3)]
    [InlineData(4, 9, true, 4)] // all come at least once
    [InlineData(4, 9, false, 4)] // too few for a round without repeats: still no endless search
    public void Pictures_are_chosen_from_the_first_ones(int limit, int count, bool repeats, int leastDifferent)
    {
        var chosen = new TileDealer(new Random(3)).ChooseNumbers(limit, count, repeats);
        Assert.Equal(count, chosen.Count);
        Assert.All(chosen, number => Assert.InRange(number, 0, limit - 1));
        // With repeats and enough pictures, as with 10 out of 17, chance decides how many differ,
        // so that case is left out. In the others the number is exact, not just a minimum.
        if (!repeats || limit < count) Assert.Equal(leastDifferent, chosen.Distinct().Count());
    }

    [Theory]
    [InlineData(3, 40)]
    [InlineData(4, 100)]
    [InlineData(6, 72)] // two steps past the last
    [InlineData(12, 50)]
    [InlineData(50, 50)]
    public void Past_the_last_level_time_shrinks_to_half(int index, float seconds)
    {
        var level = new LevelData { TimeForRound = 40 };
        // Index 4 is the last level, with 100 seconds. Beyond it the time falls from there, to 72
        // at index 6, and is 50 at both 12 and 50.
        var settings = new SortingGameSettings { Levels = [level, level, level, level, level with { TimeForRound = 100 }] };
        Assert.Equal(seconds, settings.GetLevel(index).TimeForRound);
    }

    [Fact]
    public void A_tile_that_a_chewing_mouth_takes_keeps_its_size()
    {
        using var host = new QuietHost(60, 130);
        var tile = PickableItem.Build();
        // The parent is squashed as in the middle of a bite. Keeping the size in the world would
        // need a local scale of 1/1.1 by 1/.8, but the tile must have plain 1.
        tile.TakeUp(new Node("Mouth") { LocalScale = new(1.1f, .8f, 1) });
        Assert.Equal(Vector3.One, tile.Node.LocalScale);
    }

    [Fact]
    public void The_first_round_is_won_by_finger_where_the_hand_points()
    {
        using var open = new OpenGame(MinigameTable.Tiles);
        var manager = (SortingGameManager)open.Manager;
        for (int left = manager.Game.ItemsInLevel.Count; left > 0; left--)
        {
            // Taps where the tutorial hand points, so the hand has to lead to a tile that can be
            // taken, down to the last one.
            open.Game.Tap(open.Game.WaitForHand());
            open.Game.StepSeconds(.5f);
            Assert.Equal(left - 1, manager.Game.ItemsInLevel.Count);
        }
        open.Game.StepSeconds(2);
        // The coins are there before the round is closed; the crown, the finished tutorial and the
        // next deal of 18 tiles follow within four more seconds.
        Assert.Equal((10, true, false), (manager.GetGameCoins(), manager.GetGamePoints() > 200, UserData.GetTutorialDone("Tiles")));
        open.Game.StepSeconds(4);
        Assert.Equal((1, true, 18), (manager.GetGameCrowns(), UserData.GetTutorialDone("Tiles"), manager.Game.ItemsInLevel.Count));
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Seven_different_tiles_lose_the_round_and_a_continue_deals_it_anew()
    {
        using var open = new OpenGame(MinigameTable.Tiles);
        AdManager.Trouble = Trouble.None;
        TestAds.Begin();
        UserData.SetTutorialDone("Tiles");
        var manager = (SortingGameManager)open.Manager;
        manager.OnRetry();
        manager.DebugPlayRound(5);
        open.Game.StepSeconds(2);
        TakeDifferentOnes(open, manager.Game);
        open.Game.StepSeconds(2);
        // The offer appears while the round is still being played, so a continue can go on with
        // it.
        Assert.Equal((GameManagerBase.State.PLAY_ROUND, true), (manager.Now, CommonUIManager.GameContinuePopup!.Node.Active));
        open.Game.StepSeconds(1);
        open.Press("GameContinuePopup", "WatchButton");
        open.Game.StepSeconds(6);
        TestAds.WatchToTheEnd();
        open.Game.StepSeconds(2);
        var level = manager.GameSettings.GetLevel(5);
        // The tiles are complete again and the mouth is empty, while the end of the game was
        // reported once in spite of the continue.
        Assert.Equal((3 * level.NumOfTriples, 0, 1), (manager.Game.ItemsInLevel.Count, manager.Game.Magazine.Items.Count, open.Game.Count("TilesGameEnded")));
        // More than the level's full time is left even after the steps above, so the continue
        // grants seconds on top of a new deal.
        Assert.InRange(manager.TimeLeft, level.TimeForRound + 7, level.TimeForRound + 10);
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Time_that_runs_out_is_the_only_verdict()
    {
        using var open = new OpenGame(MinigameTable.Tiles);
        var manager = (SortingGameManager)open.Manager;
        // Stops just after the time is up and before the result shows. A tap in this gap must take
        // no tile and earn nothing.
        open.Game.StepSeconds(manager.TimeLeft + .9f);
        int left = manager.Game.ItemsInLevel.Count;
        open.Game.Tap(manager.Game.ItemsInLevel[^1].Node);
        open.Game.StepSeconds(1);
        Assert.Equal((left, 0), (manager.Game.ItemsInLevel.Count, manager.GetGameCoins()));
        open.Game.StepSeconds(3);
        Assert.Equal(GameManagerBase.State.SHOW_WIN, manager.Now);
        Assert.Equal(1, open.Game.Count("TilesGameEnded"));
    }

    [Fact]
    public void Whoever_is_asked_before_leaving_leaves_a_game_that_rests()
    {
        using var open = new OpenGame(MinigameTable.Tiles);
        open.Manager.OnCancel();
        open.Game.StepSeconds(1);
        open.Press("GameQuitPopup", "QuitButton");
        // Split into entries so that the whole entry has to match, not a part of a longer one.
        Assert.Contains("state: PAUSE", open.Game.Details["TilesGameQuit"].Split(", "));
    }

    /// <summary>Until the pet's mouth is full: triples are eaten and don't count.</summary>
    private static void TakeDifferentOnes(OpenGame open, SortingGameFlow game)
    {
        // The bound ends the loop even if the mouth never fills, and the caller's assertions then
        // fail instead of hanging.
        for (int i = 0; i < 2 * Magazine.Size && !game.Magazine.IsFull; i++)
        {
            // Takes the free tile with the fewest equal ones in the mouth, which puts off triples
            // for as long as the layout allows.
            var next = game.ItemsInLevel.Where(static item => item.Pickable).MinBy(item => game.Magazine.CountMates(item))!;
            open.Game.Tap(next.Node);
            open.Game.StepSeconds(.5f);
        }
    }

    private static PickableItem Tile(string picture) => new() { Picture = picture };
}
