using Wubbix.Minigames;

namespace Screens;

/// <summary>Moles in the pet's belly.</summary>
[Exhibits]
static class MoleGame
{
    public static void Begin(Stand stand) => Open(stand);

    public static void Playing(Stand stand)
    {
        var game = Play(stand);
        game.Holes[2].Mole.PopUp(MoleType.Kaboom, 9);
        game.Holes[3].Mole.PopUp(MoleType.Special, 9);
        game.Holes[6].Mole.PopUp(MoleType.Regular, 9);
        stand.Wait(.8f);
        game.Holes[4].Mole.PopUp(MoleType.Regular, 9);
        stand.Tap(300, 1080);
        stand.Wait(.12f);
    }

    public static void HitsABomb(Stand stand)
    {
        Play(stand).Holes[4].Mole.PopUp(MoleType.Kaboom, 9);
        stand.Wait(.8f);
        stand.Tap(396, 820);
        stand.Wait(.1f);
    }

    public static void End(Stand stand)
    {
        var game = Play(stand);
        for (int i = 0; i < 20; i++) game.HitMole(game.Holes[i % 8].Mole);
        stand.Wait(5);
    }

    private static HitTheMoleGame Play(Stand stand)
    {
        var manager = Open(stand);
        manager.PopupStart.OnGameStartPressed();
        return manager.Game;
    }

    private static HitTheMoleManager Open(Stand stand) => (HitTheMoleManager)Minigames.Open(stand, MinigameTable.HitTheMole);
}
