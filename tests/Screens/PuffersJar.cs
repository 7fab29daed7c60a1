using Wubbix.Minigames;

namespace Screens;

/// <summary>Puffers in their jar.</summary>
[Exhibits]
static class PuffersJar
{
    public static void Filling(Stand stand) => Open(stand, new(), wait: .3f);

    public static void Playing(Stand stand) => Open(stand, new() { TypeCount = 5, Goals = [9, 5, 2], Moves = 11, LockProb = .2f });

    private static PuffersGame Open(Stand stand, PufferRoundData data, float wait = 4)
    {
        UserData.SetTutorialDone("Puffers");
        var manager = (PuffersManager)Minigames.Open(stand, MinigameTable.Puffers);
        manager.Game.ClearAll();
        manager.StartRound(data);
        stand.Wait(wait);
        return manager.Game;
    }
}
