using Wubbix.Minigames;

namespace Screens;

/// <summary>Fruits that merge in their crate.</summary>
[Exhibits]
static class FruitCrateGame
{
    public static void Begin(Stand stand) => Open(stand, drops: 0);
    public static void Playing(Stand stand) => Open(stand, drops: 40);

    public static void Falling(Stand stand)
    {
        var game = Open(stand, drops: 12);
        game.LetAIPlay();
    }

    public static void Full(Stand stand)
    {
        var game = Open(stand, drops: 30);
        stand.Later(.1f, ((FruitGameManager)AppManager.CurrentGame!).GameOver);
    }

    private static FruitGame Open(Stand stand, int drops)
    {
        UserData.SetTutorialDone("Fruit");
        var game = ((FruitGameManager)Minigames.Open(stand, MinigameTable.Fruit)).Game;
        for (int i = 0; i < drops; i++)
        {
            game.LetAIPlay();
            stand.Wait(1.2f);
        }
        return game;
    }
}
