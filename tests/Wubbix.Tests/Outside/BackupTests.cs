/*
 * Checks the saved copy of a game: when it is written, what a restore or a merge takes from it,
 * and when it must be left alone. Most tests call Save to play briefly and let the copy be
 * written, change or delete files between runs, and start again. StartAnew opens a game without
 * progress, which asks about the copy, and Press answers. The merge tests skip the file and hand
 * their values to WubbixRestoreData through Read. Settle lets work on other threads finish before
 * anything is asserted.
 */
using System.Text;
using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

/// <summary>The game's folder is deleted and made anew; the copy beside it stays.</summary>
public sealed class BackupTests : IDisposable
{
    private static readonly DateTimeOffset Later = new(2026, 5, 3, 12, 0, 0, TimeSpan.Zero);

    private readonly string home = Directory.CreateTempSubdirectory("backup").FullName;

    /// <summary>
    /// Creates the folder whenever it is asked for, so a test can delete it and simply start the
    /// next game.
    /// </summary>
    private string Folder => Directory.CreateDirectory(Path.Combine(home, "game")).FullName;
    /// <summary>
    /// Lies beside the game's folder, not in it, which is why it outlives the deletion.
    /// </summary>
    private string Copy => Path.Combine(home, "game-saved-games", "defgame");

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Fact]
    public void Whoever_loses_the_game_can_play_on()
    {
        Save(static () =>
        {
            (UserData.Coins, UserData.CurrentLevel, UserData.RhythmCount) = (1234, 4, 3);
            WubbixManager.CurrentIrisColor = "irisgreen";
            (Economics.Instance.Credits, GachaManager.GachaCount) = (700, 2);
            // Carried over in the copy, this mark keeps InitUserCoins from touching the 700
            // credits after the restore.
            Stage.Current.Preferences.SetInt("IsCoinCountInited", 1);
            // Expected to be back at 1 after the restore, even when the copy holds the key with 6.
            Stage.Current.Preferences.SetInt("QuestCurrentLevel", 6);
            Stage.Current.Preferences.SetText("PetNameID", "Momo");
            UserData.SetHighScore("Tiles", 77);
            UserData.Instance.SetElementInventory("inventory.food.apple", 5);
            StickerProgressData.SetPieceComplete(Page, 1, 2);
        });
        Directory.Delete(Folder, recursive: true);
        // As older games wrote it.
        AddToCopy("QuestCurrentLevel", 6);

        using var game = StartAnew();
        Press(game, "LoadButton");
        Assert.Equal((1234, 4, 3, 77), (UserData.Coins, UserData.CurrentLevel, UserData.RhythmCount, UserData.GetHighScore("Tiles")));
        Assert.Equal(("irisgreen", PieceStatus.COMPLETED), (WubbixManager.CurrentIrisColor, StickerProgressData.GetPiece(Page, 1, 2)));
        // Nor are the first gems given once more.
        Economics.Instance.InitUserCoins();
        // Cooked slimes aren't in the copy, so their recipes can be cooked anew.
        Assert.Equal((700, 2, 1, "Momo"), (Economics.Instance.Credits, GachaManager.GachaCount, QuestManager.GetCurrentDisplayLevel(), game.Stage.Preferences.GetText("PetNameID")));
        // The road may add one.
        Assert.InRange(UserData.Instance.GetElementInventory("inventory.food.apple"), 5, 6);
        Assert.Equal((true, WubbixManager.State.Play, false), (UserData.OnBoardingDone, WubbixManager.Instance!.GetAppState(), IsAsking));
        Assert.Null(IntroManager.Instance);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Each_prize_reaches_the_copy_by_itself()
    {
        // Each prize gets a run of its own. In a shared run, the writing caused by one would carry
        // the others along and hide a prize that causes none.
        Save(static () => UserData.Coins = 1234);
        Save(static () => Economics.Instance.Credits = 700);
        Assert.Contains("""{"k":"credits","v":"700"}""", File.ReadAllText(Copy));
        Save(static () => CreateData.Instance.Decos.First(static deco => deco.Name == "__deco_fish").AlbumUnlock());
        Assert.Contains("AlbumUnlock.deco.__deco_fish", File.ReadAllText(Copy));
        Save(static () => StickerProgressData.SetPieceComplete(Page, 1, 2));
        Assert.Contains("COMPLETED", File.ReadAllText(Copy));
    }

    [Fact]
    public void Only_who_says_so_twice_loses_the_old_game()
    {
        Save(static () => UserData.Coins = 1234);
        Directory.Delete(Folder, recursive: true);
        using var game = StartAnew();
        Press(game, "NewButton");
        // The first press only leads to a second question. Keeping returns to the first one with
        // the copy untouched.
        Press(game, "KeepButton");
        Assert.True(IsAsking && File.Exists(Copy));
        Press(game, "NewButton");
        Press(game, "ApproveButton");
        Assert.Equal((false, false, false), (IsAsking, File.Exists(Copy), UserData.OnBoardingDone));
    }

    /// <summary>
    /// In turn: cut off at the end, a key given twice, a null value, a list in place of an object,
    /// and an empty file.
    /// </summary>
    [Theory]
    [InlineData("""{"data":[{"k":"OnBoardingDone","v":"True"},{"k":"coins","v":"900"}""")]
    [InlineData("""{"data":[{"k":"OnBoardingDone","v":"True"},{"k":"coins","v":"900"},{"k":"coins","v":"1"}]}""")]
    [InlineData("""{"data":[{"k":"OnBoardingDone","v":null}]}""")]
    [InlineData("[]")]
    [InlineData("")]
    public void A_damaged_copy_changes_nothing_and_locks_nobody_out(string content)
    {
        WriteCopy(content);
        using var game = StartAnew();
        Press(game, "LoadButton");
        // A new game has 100 coins. Finding 900 or 1 would mean that part of the damaged copy had
        // been used before the error was noticed.
        Assert.Equal((true, 100, false), (GameRestorePopup.Instance!.Node.Find("PopupError")!.Active, UserData.Coins, UserData.OnBoardingDone));
        Press(game, "OkButton");
        // With a damaged copy one press is enough to start anew, and the file keeps its content.
        Press(game, "NewButton");
        Assert.Equal((false, content), (IsAsking, File.ReadAllText(Copy)));
    }

    [Fact]
    public void The_copy_of_a_newer_game_is_kept()
    {
        const string Newer = """{"data":[{"k":"formatVersion","v":"1.1"},{"k":"OnBoardingDone","v":"True"},{"k":"coins","v":"900"}]}""";
        WriteCopy(Newer);
        using (var game = StartAnew())
        {
            Press(game, "LoadButton");
            Assert.True(GameRestorePopup.Instance!.Node.Find("PopupUpdate")!.Active);
        }
        // A later run with progress of its own would normally write the copy; here it must not
        // replace what it can't read.
        Save(static () => UserData.Coins = 1234);
        Assert.Equal(Newer, File.ReadAllText(Copy));
    }

    [Theory]
    [InlineData(Trouble.Fails)]
    [InlineData(Trouble.NeverAnswers)]
    public void A_copy_out_of_reach_is_never_overwritten(Trouble trouble)
    {
        // The content needn't be a real copy, as the service is in trouble before it could be
        // read. What was never seen must not be written over.
        WriteCopy("precious");
        Save(static () => UserData.Coins = 1234, trouble);
        Assert.Equal("precious", File.ReadAllText(Copy));
    }

    [Fact]
    public void What_another_device_has_reached_is_added_and_nothing_gets_less()
    {
        using var game = StartedGame.WithOldFriend(Folder);
        (UserData.Coins, UserData.CurrentLevel, UserData.ProgressInLevel, UserData.RhythmCount) = (800, 5, .5f, 9);
        UserData.Instance.SetElementInventory("inventory.food.apple", 5);
        StickerProgressData.SetPieceComplete(Page, 0, 0);
        string look = WubbixManager.CurrentColor;
        // Each value tests one rule. Level 4 with 0.9 loses to level 5 with 0.5, so progress isn't
        // compared apart from its level; 10 dances beat 9; looks stay. Apples keep the higher 5
        // and cakes are added, while an entry without a number or with an unreadable one gives 0.
        // The unreadable time and level entries must not stop the rest.
        var data = Read(new()
        {
            ["OnBoardingDone"] = "True", ["coins"] = "500", ["CurrentLevel"] = "4", ["ProgressInLevel"] = "0.9", ["RhythmCount"] = "10", ["CurrentColor"] = "Red", ["StatusHappiness"] = "0",
            ["InventoryElements"] = ",inventory.food.apple|2,inventory.food.cake|3,inventory.food.pizza,inventory.food.taco|many,UserCoins|9999",
            [$"puzzlepiece.{Page}.0.0"] = "OFF", [$"puzzlepiece.{Page}.0.1"] = "COMPLETED", ["sticker.count"] = "1", ["page.gone.status"] = "2",
            ["LW_SpinsLastUpdatedTime"] = "yesterday", ["LevelAssignedElements"] = "LevelAssign.food.cake|x",
        });
        Assert.True(data.MergePendingData());
        Assert.Equal((800, 5, .5f, 10, look), (UserData.Coins, UserData.CurrentLevel, UserData.ProgressInLevel, UserData.RhythmCount, WubbixManager.CurrentColor));
        Assert.Equal([5, 3, 0, 0], new[] { "apple", "cake", "pizza", "taco" }.Select(static food => UserData.Instance.GetElementInventory("inventory.food." + food)));
        // OFF in the copy doesn't take back a finished piece. The count is 2, for both pieces, and
        // not the 1 that the copy gives.
        Assert.Equal((PieceStatus.COMPLETED, PieceStatus.COMPLETED, 2), (StickerProgressData.GetPiece(Page, 0, 0), StickerProgressData.GetPiece(Page, 0, 1), StickerProgressData.NumberOfStickersCompleted));
        Assert.InRange(PetStatus.Happiness, .9f, 1);

        // What is eaten is gone in the next copy, and a page of another version is handed on.
        UserData.Instance.SetElementInventory("inventory.food.apple", 0);
        // A copy made after the merge shows what the player has now, not the higher number that
        // was merged before.
        var copy = data.GetData();
        Assert.DoesNotContain("apple", copy["InventoryElements"]);
        Assert.Equal("2", copy["page.gone.status"]);
    }

    [Fact]
    public void The_own_copy_brings_back_nothing_that_was_spent()
    {
        Save(static () => UserData.Coins = 1234);
        // Lowers the coins between two runs, as if they had been spent. The copy still says 1234,
        // and since it is this game's own, the higher number must not win as it could from another
        // device.
        using (var stored = new Preferences(Path.Combine(Folder, Host.PreferencesFile))) stored.SetInt("UserCoins", 200);
        using var game = Start(Trouble.None);
        Assert.Equal(200, UserData.Coins);
    }

    [Fact]
    public void What_only_another_version_knows_stays_in_the_copy_for_good()
    {
        Save(static () => UserData.Coins = 1234);
        AddToCopy("page.gone.status", 2);
        // This run writes the copy again, with 200 coins, so the foreign key survives a real
        // rewrite and not just an untouched file.
        Save(static () => UserData.Coins = 200);
        string copy = File.ReadAllText(Copy);
        Assert.Contains("page.gone.status", copy);
        Assert.Contains("""{"k":"coins","v":"200"}""", copy);
    }

    /// <summary>
    /// Close to the end counts as full, so 0.985 becomes 1. A negative number, NaN and text all
    /// become 0, and the level is still restored.
    /// </summary>
    [Theory]
    [InlineData("0.985", 1)]
    [InlineData("-0.2", 0)]
    [InlineData("NaN", 0)]
    [InlineData("much", 0)]
    public void Progress_stays_within_its_bounds(string stored, float expected)
    {
        using var game = StartedGame.WithOldFriend(Folder);
        Read(new() { ["OnBoardingDone"] = "True", ["CurrentLevel"] = "2", ["ProgressInLevel"] = stored }).UsePendingData();
        Assert.Equal((2, expected), (UserData.CurrentLevel, UserData.ProgressInLevel));
    }

    private static string Page => StickersCreateData.Instance.BookInfo.Pages[0].Name;

    private static bool IsAsking => GameRestorePopup.Instance!.Node.Active;

    /// <summary>
    /// Builds the data as if the copy had just been read, so merging can be tested without a file.
    /// </summary>
    private static WubbixRestoreData Read(Dictionary<string, string> copy)
    {
        var data = new WubbixRestoreData();
        data.SetData(copy);
        return data;
    }

    /// <summary>Plays for a moment, as somebody who knows the pet.</summary>
    private void Save(Action play, Trouble trouble = Trouble.None)
    {
        using var game = Start(trouble);
        play();
        // The steps give the game time to begin writing; Settle then waits for it, before the game
        // is disposed and the file is read.
        game.StepSeconds(2);
        Settle(game);
    }

    private StartedGame Start(Trouble trouble)
    {
        // Without stored preferences the game would count as new and ask about the copy. One short
        // run as an old friend creates them first.
        if (!File.Exists(Path.Combine(Folder, Host.PreferencesFile))) StartedGame.WithOldFriend(Folder).Dispose();
        return Start(() => ((LocalSavedGames)OutsideServices.Current.SavedGames).Trouble = trouble);
    }

    /// <summary>
    /// Starts on the folder as it is, so an empty one gives a new player. The restore is switched
    /// on by a published value, and prepare lets a caller set up the services for the start.
    /// </summary>
    private StartedGame Start(Action? prepare = null)
    {
        var values = new Dictionary<string, string> { ["RestoreSystemMode"] = "1", ["DailyRewardMode"] = "0" };
        var game = new StartedGame(Folder, Later, new() { Published = values, Values = values }, prepare: prepare);
        game.WaitUntilReady();
        Settle(game);
        return game;
    }

    private StartedGame StartAnew()
    {
        var game = Start();
        Assert.True(IsAsking);
        return game;
    }

    private static void Press(StartedGame game, string button)
    {
        game.Tap(GameRestorePopup.Instance!.Node.Find(button)!);
        game.StepSeconds(1);
        Settle(game);
    }

    /// <summary>Files are read and written beside the frames.</summary>
    private static void Settle(StartedGame game)
    {
        // Several rounds, because finished file work may need a frame to go on and can then start
        // more work.
        for (int i = 0; i < 10; i++)
        {
            // Pictures are drawn on the same threads.
            SpinWait.SpinUntil(static () => ThreadPool.PendingWorkItemCount == 0, TimeSpan.FromSeconds(2));
            // The pool counts only what is queued, not what is already running, so a short sleep
            // lets that end too.
            Thread.Sleep(5);
            game.StepSeconds(.1f);
        }
    }

    /// <summary>
    /// Puts the pair in front of the others by replacing the opening text. This relies on the copy
    /// being written without spaces and holding at least one entry, as a comma follows the new
    /// pair.
    /// </summary>
    private void AddToCopy(string key, int value) => WriteCopy(File.ReadAllText(Copy).Replace("{\"data\":[", $$"""{"data":[{"k":"{{key}}","v":"{{value}}"},"""));

    private void WriteCopy(string content) => SafeFile.Write(Copy, Encoding.UTF8.GetBytes(content));
}
