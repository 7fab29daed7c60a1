/*
 * Shows the catching game at its start and at the moment when something falls into or past the
 * basket. Drop clears the game, spawns one food or bomb in a chosen lane and moves the basket
 * there only if it is to be caught.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>The pet catches food.</summary>
[Exhibits]
static class CatchingGame
{
    public static void Begin(Stand stand)
    {
        Open(stand);
        stand.Wait(1.5f);
    }

    public static void Eats(Stand stand) => Drop(stand, isBomb: false, lane: 1, under: true);

    public static void EatsABomb(Stand stand) => Drop(stand, isBomb: true, lane: 3, under: true);

    public static void Misses(Stand stand) => Drop(stand, isBomb: false, lane: 4, under: false);

    private static MuncherGame Open(Stand stand) => ((MuncherGameManager)Minigames.Open(stand, MinigameTable.Muncher)).Game;

    private static void Drop(Stand stand, bool isBomb, int lane, bool under)
    {
        // Marked before the game opens, so that the tutorial doesn't get in the way.
        UserData.SetTutorialDone("Muncher");
        var game = Open(stand);
        game.Clear();
        game.Continue();
        game.SpawnNow(isBomb, lane);
        if (under) game.Basket.GoTo(lane);
        // A miss is shown .9 seconds later than a catch, as the food falls on past the basket.
        stand.Wait(under ? 2.55f : 3.45f);
    }
}
