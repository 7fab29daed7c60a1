using Wubbix.Minigames;

namespace Screens;

/// <summary>Candles for the cake.</summary>
[Exhibits]
static class CakeGame
{
    public static void Begin(Stand stand) => Minigames.Open(stand, MinigameTable.Zazere);

    public static void Shooting(Stand stand)
    {
        Minigames.Open(stand, MinigameTable.Zazere, round: 4);
        stand.Wait(1);
        for (int i = 0; i < 8; i++) stand.Later(.9f * i, () => stand.Tap(300, 800));
    }
}
