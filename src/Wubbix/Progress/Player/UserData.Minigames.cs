using Wubbix.Collections;
using Wubbix.Minigames;

namespace Wubbix.Progress;

/// <summary>Records of each minigame, by its name.</summary>
public sealed partial class UserData
{
    /// <summary>What a finished round adds to the next sticker.</summary>
    private const float STICKER_PROGRESS = .03f;

    public static int GetHighScore(string game) => Stored.GetInt(game + "HighScore");
    public static void SetHighScore(string game, int score) => Stored.SetInt(game + "HighScore", score);

    public static bool GetTutorialDone(string game) => Stored.GetInt(game + ".TutorialDone") > 0;

    public static void SetTutorialDone(string game)
    {
        Stored.SetInt(game + ".TutorialDone", 1);
        UserPlayedFirstGame = true;
    }

    /// <summary>Counts a finished round; true when it's time for an advert.</summary>
    public bool GameRoundEnded(string game)
    {
        string key = game + "RoundsPlayed";
        int rounds = Stored.GetInt(key) + 1;
        Stored.SetInt(key, rounds);
        bool isFirstSession = GameContinuePopup.GetGameSessionCount() < 2;
        return rounds >= FirebaseHelper.GetInt(isFirstSession ? "MinGameRoundsForAd" : "MinGameRoundsForAdAfterFirst", 2);
    }

    public void UserEndedGameRound() => StickerProgressData.IncreaseProgress(STICKER_PROGRESS);
}
