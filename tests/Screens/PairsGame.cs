/*
 * Opens the memory game at a given round and, for some exhibits, turns two cards by tapping. Open
 * returns the game, so that Turn can look at the cards on the board and choose a fitting second
 * one.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>Cards, two by two.</summary>
[Exhibits]
static class PairsGame
{
    public static void Dealing(Stand stand) => Open(stand, 4);

    public static void Begin(Stand stand) => Open(stand, 1, dealt: true);

    public static void Pair(Stand stand) => Turn(stand, Open(stand, 4, dealt: true), isPair: true);

    public static void NoPair(Stand stand) => Turn(stand, Open(stand, 4, dealt: true), isPair: false);

    public static void LargestBoard(Stand stand) => Open(stand, 15, dealt: true);

    private static MemoryGame Open(Stand stand, int round, bool dealt = false)
    {
        var game = ((MemoryGameManager)Minigames.Open(stand, MinigameTable.Memory, round)).Game;
        // Skipped by Dealing, which wants the cards still on their way.
        if (dealt) stand.Wait(1.4f);
        return game;
    }

    private static void Turn(Stand stand, MemoryGame game, bool isPair)
    {
        var first = game.BoardCards[0];
        stand.Tap(first.Node);
        stand.Wait(.3f);
        // The comparison reads from left to right: whether the elements are equal must match
        // isPair. So true finds the twin, and false the first card with another element. First
        // throws if there is none.
        stand.Tap(game.BoardCards.First(card => card != first && card.Element == first.Element == isPair).Node);
        stand.Wait(.3f);
    }
}
