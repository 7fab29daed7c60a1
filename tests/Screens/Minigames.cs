using Wubbix.Minigames;

namespace Screens;

/// <summary>Opens a game over the pet's home, as the player finds it.</summary>
static class Minigames
{
    /// <param name="round">From 1.</param>
    /// <returns>The running game, a moment after its round has begun.</returns>
    public static GameManagerBase Open(Stand stand, Minigame row, int round = 1)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        row.Open();
        stand.Wait(1);
        var game = AppManager.CurrentGame!;
        if (round > 1) game.DebugPlayRound(round - 1);
        return game;
    }
}
