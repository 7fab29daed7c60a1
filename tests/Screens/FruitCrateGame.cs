/*
 * Opens the fruit game with its tutorial marked as done and lets the game's own player fill the
 * crate for a while.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>Fruits that merge in their crate.</summary>
[Exhibits]
static class FruitCrateGame
{
    public static void Begin(Stand stand) => Open(stand, drops: 0);
    public static void Playing(Stand stand) => Open(stand, drops: 40);
    public static void Falling(Stand stand) => Open(stand, drops: 12);

    public static void Full(Stand stand)
    {
        Open(stand, drops: 30);
        stand.Later(.1f, ((FruitGameManager)AppManager.CurrentGame!).GameOver);
    }

    private static void Open(Stand stand, int drops)
    {
        UserData.SetTutorialDone("Fruit");
        var game = ((FruitGameManager)Minigames.Open(stand, MinigameTable.Fruit)).Game;
        if (drops > 0) game.LetAIPlay();
        // Two seconds are allowed per drop, so 40 gives 80 seconds; with 0 nobody plays and no
        // time passes.
        stand.Wait(2 * drops);
    }
}
