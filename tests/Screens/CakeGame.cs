/*
 * Brings the candle game to chosen moments. Most exhibits go through Play, which opens the game,
 * replaces its round with hand-made data, waits a second and then taps once for each shot. The
 * floating panel is shown by itself, without the game.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>Candles for the cake.</summary>
[Exhibits]
static class CakeGame
{
    public static void OpenedFromTheMenu(Stand stand)
    {
        Rooms.Games(stand);
        stand.Wait(1);
        var tile = Wubbix.Pet.GamesMenu.Instance!.GetGameButton(Wubbix.Pet.GameAreaItem.GameAreaAction.Zazere)!;
        stand.Later(.05f, tile.OnPress);
    }

    public static void Begin(Stand stand) => Minigames.Open(stand, MinigameTable.Zazere);

    public static void Shooting(Stand stand) => Play(stand, new() { Speed = -110, Goal = 8, StartNeedles = 4, StartNeedleTypes = [1, 2] }, round: 6, shots: 1);

    public static void CandleOnCandle(Stand stand)
    {
        // At speed 0 the cake stands still, so the second candle, tapped a second later, meets the
        // first.
        Play(stand, new() { Speed = 0, Goal = 8 }, round: 2, shots: 1);
        stand.Wait(1);
        stand.Tap(300, 800);
    }

    public static void ServingTheCake(Stand stand)
    {
        Play(stand, new() { Speed = 90, Goal = 1, StartNeedles = 6, StartNeedleTypes = [0, 3] }, round: 3, shots: 1);
        stand.Wait(.9f);
    }

    /// <summary>The display in short, after a lost life.</summary>
    public static void FloatingPanel(Stand stand)
    {
        var panel = ZazereFloatingPanel.Build(Rect.Centre(270, 56), lives: 4);
        stand.Canvas.Add(panel.Node);
        panel.Show(new() { Goal = 8 });
        stand.Wait(.5f);
        // Built with 4 lives and given time to appear, so that going to 3 shows as a loss.
        panel.SetLives(3);
        panel.SetNeedleCounterText(3, change: true);
    }

    private static void Play(Stand stand, ZazereRoundData data, int round, int shots)
    {
        var game = ((ZazereGameManager)Minigames.Open(stand, MinigameTable.Zazere, round)).Game;
        // Clears what opening the game has set up, before the round with the given data starts.
        game.Clear();
        game.StartRound(data, round);
        stand.Wait(1);
        for (int i = 0; i < shots; i++) stand.Tap(300, 800);
    }
}
