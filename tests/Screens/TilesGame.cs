/*
 * Puts the tile minigame into the states that are to be drawn. Exhibits that need a certain board
 * go through Open, which marks the tutorial as done and starts the given round. Take and
 * TakeTriple then act on the running SortingGameFlow, so they have to come after Open and a wait
 * that brings the tiles to rest.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>Three of a kind for the pet's mouth.</summary>
[Exhibits]
static class TilesGame
{
    public static void FirstGame(Stand stand)
    {
        Minigames.Open(stand, MinigameTable.Tiles);
        stand.Wait(2.4f);
    }

    public static void NextRound(Stand stand) => Open(stand, round: 3);

    public static void Hungry(Stand stand)
    {
        Open(stand, round: 7);
        stand.Wait(2);
        Take(5);
        stand.Wait(1);
    }

    public static void Eating(Stand stand)
    {
        Open(stand, round: 5);
        stand.Wait(2);
        TakeTriple();
    }

    /// <summary>A fresh cloth is thrown over a lost table.</summary>
    public static void OnceMore(Stand stand)
    {
        Open(stand, round: 4);
        stand.Wait(2);
        Take(4);
        stand.Wait(1);
        // The current game is looked up at once and just the call is delayed, so Open has to come
        // first.
        stand.Later(.05f, AppManager.CurrentGame!.SetNextRound);
    }

    /// <summary>All arrangements, one after the other.</summary>
    public static void Boat(Stand stand) => Dealt(stand, 3);
    public static void Butterfly(Stand stand) => Dealt(stand, 4);
    public static void Fish(Stand stand) => Dealt(stand, 5);
    public static void Pyramid(Stand stand) => Dealt(stand, 6);
    public static void Star(Stand stand) => Dealt(stand, 8);
    public static void Towers(Stand stand) => Dealt(stand, 9);
    public static void Hourglass(Stand stand) => Dealt(stand, 10);
    public static void Ring(Stand stand) => Dealt(stand, 11);
    public static void Castle(Stand stand) => Dealt(stand, 12);
    public static void Mountain(Stand stand) => Dealt(stand, 13);
    public static void PetOfTiles(Stand stand) => Dealt(stand, 14);

    private static SortingGameFlow Game => SortingGameFlow.Instance!;

    private static void Dealt(Stand stand, int round)
    {
        Open(stand, round);
        stand.Wait(2);
    }

    private static void Open(Stand stand, int round)
    {
        UserData.SetTutorialDone("Tiles");
        Minigames.Open(stand, MinigameTable.Tiles, round);
    }

    private static void Take(int count)
    {
        // Tiles are looked up anew for each take, as the last take changes their states. A picture
        // already pressed twice is passed over, so no triple is completed; First throws if nothing
        // fits.
        for (int i = 0; i < count; i++)
            Game.TakeUp(Game.ItemsInLevel.First(static item => item is { Pickable: true, State: PickableItem.ItemState.IDLE_INIT_POS } && Game.ItemsInLevel.Count(other => other.State == PickableItem.ItemState.PRESSED && other.Picture == item.Picture) < 2));
    }

    private static void TakeTriple()
    {
        // The largest group of equal pictures wins. It is gathered before the first tile is taken,
        // so taking one doesn't disturb the loop.
        var triple = Game.ItemsInLevel.Where(static item => item.Pickable).GroupBy(static item => item.Picture).OrderByDescending(static group => group.Count()).First();
        foreach (var item in triple.Take(3)) Game.TakeUp(item);
    }
}
