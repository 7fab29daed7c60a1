/*
 * Shows the mole minigame at the moments worth a picture: just opened, short of hits, in play and
 * finished. Open starts the minigame and returns its manager; Play goes one step further, presses
 * start and returns the running game. Leave changes remote settings only, so it runs before Open
 * and the game starts with them in place.
 */
using System.Globalization;
using Wubbix.Minigames;

namespace Screens;

/// <summary>Moles in the pet's belly.</summary>
[Exhibits]
static class MoleGame
{
    public static void Begin(Stand stand) => Open(stand);

    /// <summary>The moles leave soon, and the hammer has to rest.</summary>
    public static void NoHitsLeft(Stand stand)
    {
        // Settings first, then the game; the hammer's own count then ends the loop at zero,
        // however many hits it starts with.
        Leave(stand);
        var manager = Open(stand);
        while (MoleHammer.Instance.HammerHitsLeft > 0) MoleHammer.Instance.Hit();
        manager.PopupStart.Show();
        stand.Wait(1);
    }

    public static void SomeHitsLeft(Stand stand)
    {
        Leave(stand);
        var manager = Open(stand);
        // A fixed eight hits, where NoHitsLeft goes on until none are left.
        for (int i = 0; i < 8; i++) MoleHammer.Instance.Hit();
        manager.PopupStart.Show();
        stand.Wait(1);
    }

    public static void NewBest(Stand stand)
    {
        // Stored before End plays its 20 hits, so the game finishes against this score.
        UserData.SetHighScore("HitTheMole", 20);
        End(stand);
    }

    public static void Playing(Stand stand)
    {
        var game = Play(stand);
        game.Holes[2].Mole.PopUp(MoleType.Kaboom, 9);
        game.Holes[3].Mole.PopUp(MoleType.Special, 9);
        game.Holes[6].Mole.PopUp(MoleType.Regular, 9);
        // The first three moles are up for .8 seconds before the fourth appears and the tap
        // follows.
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
        // The remainder goes round holes 0 to 7: 20 hits are two full rounds and then holes 0 to
        // 3. HitMole is called directly, without taps.
        for (int i = 0; i < 20; i++) game.HitMole(game.Holes[i % 8].Mole);
        stand.Wait(5);
    }

    private static void Leave(Stand stand)
    {
        // Counted from the stage's clock and written as one number: 30 January 2024 gives
        // 20240202. The invariant culture keeps the calendar and digits the same on any machine.
        var lastDay = stand.Stage.Clock.Now.AddDays(3);
        stand.Configure(("HitTheMoleDateEnd", int.Parse(lastDay.ToString("yyyyMMdd", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture)), ("HTMAllowRefillHitsForUnempty", 1));
    }

    private static HitTheMoleGame Play(Stand stand)
    {
        var manager = Open(stand);
        manager.PopupStart.OnGameStartPressed();
        return manager.Game;
    }

    private static HitTheMoleManager Open(Stand stand) => (HitTheMoleManager)Minigames.Open(stand, MinigameTable.HitTheMole);
}
