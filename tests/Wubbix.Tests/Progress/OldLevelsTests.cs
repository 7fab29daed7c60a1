/*
 * Runs a game with an old friend's data and checks the older level system: what promotion gives,
 * and which long-locked items are reported when they open. Each test changes the shared CreateData
 * before it calls the code.
 */
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

/// <summary>What a game without milestones and capsules does in their place.</summary>
public sealed class OldLevelsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("levels").FullName;
    private readonly StartedGame game;

    public OldLevelsTests() => game = StartedGame.WithOldFriend(folder);

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_level_brings_its_first_food_and_the_last_one_nothing()
    {
        var data = CreateData.Instance;
        var pizza = data.AllFood["pizza"];
        int level = UserData.CurrentLevel, before = UserData.Instance.GetElementInventory(pizza);
        while (data.PetLevels.Count <= level) data.PetLevels.Add(new());
        // The padding above fills the list up to the current level, so this entry becomes the next
        // one. The first promotion skips the decoration and gives one pizza; the second runs past
        // the list.
        data.PetLevels.Add(new() { PaidItems = ["deco/__deco_hearts", "food/pizza", "food/apple"] });
        UserData.PromoteLevel();
        UserData.PromoteLevel();
        Assert.Equal((level + 2, before + 1), (UserData.CurrentLevel, UserData.Instance.GetElementInventory(pizza)));
    }

    [Fact]
    public void What_was_locked_at_the_end_of_a_session_is_reported_once_its_time_has_come()
    {
        var (hearts, stars, apple) = (CreateData.Instance.AllDecos["__deco_hearts"], CreateData.Instance.AllDecos["__deco_stars"], CreateData.Instance.AllFood["apple"]);
        // Counted from the first run, which was a day ago.
        const int day = 24 * 60;
        (hearts.LockMinutes, hearts.IsLongLock) = (day + 60, true);
        (stars.LockMinutes, stars.IsLongLock) = (day + 1, true);
        apple.LockMinutes = day + 1;
        LongLockStore.Save([apple, hearts, stars]);
        Assert.Null(LongLockStore.GetRecentUnlocked());
        // One minute and a second later the stars are due, while the hearts need another 59
        // minutes. The apple is due as well, but without IsLongLock it is not reported.
        game.StepSeconds(61);
        Assert.Same(stars, LongLockStore.GetRecentUnlocked());
    }
}
