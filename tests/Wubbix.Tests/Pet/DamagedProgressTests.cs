/*
 * Plants unreadable values in a slime file, in stored names and dates and in remote settings, then
 * starts a game and walks through five rooms. After each change the current room and its menu are
 * checked, and at the end the bottom menu and the logged errors.
 */
using Wubbix.Pet;
using Wubbix.Tests.App;
using static Wubbix.Pet.WubbixManager;

namespace Wubbix.Tests.Pet;

/// <summary>Whatever is stored or configured wrongly, the player gets from room to room and finds a menu there.</summary>
public sealed class DamagedProgressTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("damaged").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Every_room_can_be_entered_and_left()
    {
        // The damage has to be done before the start, when the game loads its progress. The
        // preferences are closed again before the game opens the same file.
        Directory.CreateDirectory(Path.Combine(folder, "Slimes"));
        File.WriteAllText(Path.Combine(folder, "Slimes", "own.slm"), "no slime");
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            foreach (string part in (string[])["deco", "deco2", "proto", "color", "iriscolor", "accessory", "slime"]) stored.SetText("current.slime." + part, "own");
            foreach (string date in (string[])["LAST_DAILY_EMOTIONS_KEY", "LoveLastUseTime", "update.happiness", "NextSicknessTime"]) stored.SetText(date, "yesterday");
        }
        using var game = StartedGame.WithOldFriend(folder, ("FreeItems", "[null]"), ("PricesLevelFactor", "?"), ("DailyEmotionFreeItems", ""));
        // The menus are given as functions, so that each Instance is looked up after its room has
        // been entered and not while the table is built.
        foreach (var (room, menu) in new (State, Func<RoomMenu?>)[]
        {
            (State.Dress, () => DressRoomMenu.Instance), (State.Eat, () => EatRoomMenu.Instance), (State.Wash, () => WashRoomMenu.Instance),
            (State.Sleep, () => SleepRoomMenu.Instance), (State.Play, () => PlayRoomMenu.Instance),
        })
        {
            WubbixManager.Instance!.SetAppState(room);
            game.StepSeconds(.5f);
            Assert.Equal((room, true), (WubbixManager.Instance.GetAppState(), menu()!.IsActive));
        }
        Assert.True(BottomMenu.Instance!.IsActive);
        // Other errors may be logged about the damaged values; just those saying that the game
        // goes on without something are ruled out.
        Assert.DoesNotContain(game.Errors, static error => error.Contains("goes on without"));
    }
}
