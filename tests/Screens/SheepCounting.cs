/*
 * Opens the sheep game at a given round and answers it rightly, wrongly or not at all. The private
 * Open waits 2.2 seconds and returns the game, so that callers can compare its answers with Num.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>How many sheep are on the hills?</summary>
[Exhibits]
static class SheepCounting
{
    public static void FirstRound(Stand stand)
    {
        Minigames.Open(stand, MinigameTable.Sheep);
        stand.Wait(2.5f);
    }

    public static void ManySheep(Stand stand) => Open(stand, round: 9);

    public static void Right(Stand stand)
    {
        var game = Open(stand, round: 6);
        // Takes the first answer whose Val equals Num; First would throw if none did.
        stand.Later(.05f, () => game.PressAnswer(game.Answers.First(answer => answer.Val == game.Num)));
    }

    public static void Wrong(Stand stand)
    {
        var game = Open(stand, round: 8);
        stand.Later(.05f, () => game.PressAnswer(game.Answers.First(answer => answer.Val != game.Num)));
    }

    public static void TimeIsUp(Stand stand)
    {
        Open(stand, round: 15);
        // With the wait in Open, five seconds have passed without an answer.
        stand.Wait(2.8f);
    }

    private static SheepGame Open(Stand stand, int round)
    {
        UserData.SetTutorialDone("Sheep");
        var game = ((SheepGameManager)Minigames.Open(stand, MinigameTable.Sheep, round)).Game;
        stand.Wait(2.2f);
        return game;
    }
}
