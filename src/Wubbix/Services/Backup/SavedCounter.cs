/*
 * Lists the numbers that a backup carries and that merge by taking the larger one. Each entry
 * joins a backup key to a way to read and to write the number in the running game. The restoring
 * code goes through All, compares the backup's value with Get and calls Set only if it is larger,
 * so 10 coins in the backup leave 25 here untouched.
 */
using Wubbix.Collections;
using Wubbix.Minigames;

namespace Wubbix.Services;

/// <summary>A number of which the larger one counts when two games come together, under its key in the backup.</summary>
internal sealed record SavedCounter(string Key, Func<int> Get, Action<int> Set)
{
    /// <summary>
    /// The keys belong to the backup's format: renaming one makes the number in existing backups
    /// unreachable. An entry added here takes part in restoring without further code.
    /// </summary>
    public static readonly SavedCounter[] OfPlayer =
    [
        new("DressupTasksSinceGames", static () => UserData.DressupTasksSinceGames, static value => UserData.DressupTasksSinceGames = value),
        new("CustomizePressCount", static () => UserData.CustomizePressCount, static value => UserData.CustomizePressCount = value),
        new("GamesPressCount", static () => UserData.GamesPressCount, static value => UserData.GamesPressCount = value),
        new("UserOpenedMP", static () => UserData.UserOpenedMP, static value => UserData.UserOpenedMP = value),
        new("PathRewardCounter", static () => UserData.PathRewardCounter, static value => UserData.PathRewardCounter = value),
        new("MilestoneRewardCounter", static () => UserData.MilestoneRewardCounter, static value => UserData.MilestoneRewardCounter = value),
        new("RhythmCount", static () => UserData.RhythmCount, static value => UserData.RhythmCount = value),
        new("VoiceRepeatCount", static () => UserData.VoiceRepeatCount, static value => UserData.VoiceRepeatCount = value),
        new("coins", static () => UserData.Coins, static value => UserData.Coins = value),
        new("credits", static () => Economics.Instance.Credits, static value => Economics.Instance.Credits = value),
        // Or they would get the first credits once more.
        Stored(Economics.INITED_KEY),
        new("gachaCount", static () => GachaManager.GachaCount, static value => GachaManager.GachaCount = value),
        Stored(StickerProgressData.BOUGHT_KEY),
    ];

    /// <summary>
    /// Three keys for each game that has a Build: high score, tutorial done and rounds played. The
    /// list is made once, when the class is first used.
    /// </summary>
    public static readonly SavedCounter[] OfGames =
    [
        .. MinigameTable.All.Where(static game => game.Build is not null)
            .SelectMany(static game => (string[])[UserData.HighScoreKey(game.Id), UserData.TutorialDoneKey(game.Id), UserData.RoundsPlayedKey(game.Id)]).Select(Stored),
    ];

    /// <summary>
    /// The stored entries look up Stage.Current at each call, so these static lists follow
    /// whichever stage is current.
    /// </summary>
    public static IEnumerable<SavedCounter> All => OfPlayer.Concat(OfGames);

    /// <summary>A number whose key in the player's state is the same.</summary>
    private static SavedCounter Stored(string key) => new(key, () => Stage.Current.Preferences.GetInt(key), value => Stage.Current.Preferences.SetInt(key, value));
}
