/*
 * Keeps high score, tutorial mark and round count under keys made from the game's name, so a
 * renamed game starts without its records. GameRoundEnded counts a round and UserEndedGameRound
 * moves the sticker on; neither calls the other.
 */
using Wubbix.Collections;
using Wubbix.Minigames;

namespace Wubbix.Progress;

/// <summary>Records of each minigame, by its name.</summary>
public sealed partial class UserData
{
    /// <summary>What a finished round adds to the next sticker.</summary>
    private const float STICKER_PROGRESS = .03f;

    public static string HighScoreKey(string game) => game + "HighScore";
    public static string TutorialDoneKey(string game) => game + ".TutorialDone";
    public static string RoundsPlayedKey(string game) => game + "RoundsPlayed";

    public static int GetHighScore(string game) => Stored.GetInt(HighScoreKey(game));
    /// <summary>
    /// Stores a lower score too; comparing is up to the caller.
    /// </summary>
    public static void SetHighScore(string game, int score) => Stored.SetInt(HighScoreKey(game), score);

    public static bool GetTutorialDone(string game) => Stored.GetInt(TutorialDoneKey(game)) > 0;

    public static void SetTutorialDone(string game)
    {
        Stored.SetInt(TutorialDoneKey(game), 1);
        // Also sets the dirty mark, which the direct write above doesn't.
        UserPlayedFirstGame = true;
    }

    /// <summary>Counts a finished round; true when it's time for an advert.</summary>
    public bool GameRoundEnded(string game)
    {
        string key = RoundsPlayedKey(game);
        int rounds = Stored.GetInt(key) + 1;
        Stored.SetInt(key, rounds);
        bool isFirstSession = GameContinuePopup.GetGameSessionCount() < 2;
        // The count isn't reset here: with a limit of 2, round 1 gives false, and round 2 and all
        // later ones true.
        return rounds >= FirebaseHelper.GetInt(isFirstSession ? "MinGameRoundsForAd" : "MinGameRoundsForAdAfterFirst", 2);
    }

    public void UserEndedGameRound() => StickerProgressData.IncreaseProgress(STICKER_PROGRESS);
}
