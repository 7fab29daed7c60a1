/*
 * Shows moments of the dance game. Open starts it over a room and runs it for the given seconds,
 * which pick the moment; Swipe then plays without knowing the arrows.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>The pet dances.</summary>
[Exhibits]
static class Dance
{
    public static void CountsDown(Stand stand) => Open(stand, 6.3f);

    public static void Arrow(Stand stand) => Open(stand, 8.3f);

    public static void RightStep(Stand stand)
    {
        Swipe(Open(stand, 9), 1);
        stand.Wait(.1f);
    }

    public static void Finished(Stand stand)
    {
        var game = Open(stand, 9.6f);
        Swipe(game, 13);
        // Long enough for the game to run out after the thirteen swipes.
        stand.Wait(50);
    }

    private static RhythmGame Open(Stand stand, float seconds)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        MinigameTable.Dance.Open();
        stand.Wait(seconds);
        return RhythmGame.Instance!;
    }

    private static void Swipe(RhythmGame game, int times)
    {
        for (int i = 0; i < times; i++)
            foreach (var direction in (Direction[])[Direction.Right, Direction.Up, Direction.Left, Direction.Down])
            {
                // Tries the directions in turn until Progress rises, which marks the right one. If
                // none raises it, the round ends after four tries.
                float before = game.Progress;
                game.OnFingerSwipe(direction);
                if (game.Progress > before) break;
            }
    }
}
