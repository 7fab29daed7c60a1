/*
 * Brings the jump game to chosen moments. Begin and FirstHint show it as Minigames.Open leaves it;
 * the others go through Play, which replaces the opened round with one made from given data, and
 * then steer with waits and taps. Slow bars from Still make fixed waits good enough, and where the
 * moment depends on something moving, a loop watches its position instead.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>Up the tower to the friend.</summary>
[Exhibits]
static class JumpGame
{
    public static void Begin(Stand stand) => Minigames.Open(stand, MinigameTable.Petjump);

    public static void FirstHint(Stand stand)
    {
        Minigames.Open(stand, MinigameTable.Petjump);
        stand.Wait(2);
    }

    public static void AllObstacles(Stand stand)
    {
        Play(stand, new() { Speed = 3, BarCount = 6, Range = .8f, ObstacleProb = .6f, ObstacleTypes = PetjumpObstacleType.Swing | PetjumpObstacleType.Canon | PetjumpObstacleType.Fence | PetjumpObstacleType.ThinningBar }, round: 3);
        stand.Wait(1);
    }

    public static void Jumping(Stand stand)
    {
        Play(stand, Still(6), round: 2);
        stand.Wait(1.8f);
        stand.Tap(300, 700);
    }

    public static void StungByTheBee(Stand stand)
    {
        // Keeps the slow bars of Still and changes only the obstacles.
        Play(stand, Still(3) with { ObstacleProb = 1, ObstacleTypes = PetjumpObstacleType.Swing }, round: 2);
        stand.Wait(1.8f);
        stand.Tap(300, 700);
        stand.Wait(.6f);
        // The bee swings, so the loop looks every .03 until it is within .3 of the middle, and
        // only then comes the tap that jumps into it.
        var bee = stand.Stage.Scenes.Find("Bee")!;
        while (Math.Abs(bee.Position.X) > .3f) stand.Wait(.03f);
        stand.Tap(300, 700);
        stand.Wait(.1f);
    }

    public static void JumpedPastTheBar(Stand stand)
    {
        var game = Play(stand, Still(4) with { Range = 1, Speed = 6 }, round: 4);
        // The sum of the two edges is twice the bar's middle, so the loop below waits until the
        // middle is at least 160 off centre: edges at 110 and 210 add up to 320. The jump then
        // misses the bar.
        stand.Wait(1);
        while (Math.Abs(game.NextBar!.EdgeL + game.NextBar.EdgeR) < 320) stand.Wait(.03f);
        stand.Tap(300, 700);
        stand.Wait(.3f);
    }

    public static void OnAMeltingBar(Stand stand) => StandOn(stand, PetjumpObstacleType.ThinningBar, round: 3);

    public static void OnAShakingBar(Stand stand) => StandOn(stand, PetjumpObstacleType.ShakingBar, round: 4);

    public static void Together(Stand stand)
    {
        Play(stand, Still(2), round: 5);
        stand.Wait(1.2f);
        stand.Tap(300, 700);
        stand.Wait(.6f);
        stand.Tap(300, 700);
        stand.Wait(.7f);
    }

    private static PetjumpRoundData Still(int bars) => new() { Speed = .5f, Range = .29f, BarCount = bars };

    /// <summary>
    /// Two jumps with time to land after each; the last wait of .5 lets the bar's effect get under
    /// way.
    /// </summary>
    private static void StandOn(Stand stand, PetjumpObstacleType type, int round)
    {
        Play(stand, Still(6) with { ObstacleProb = 1, ObstacleTypes = type }, round);
        stand.Wait(1.8f);
        stand.Tap(300, 700);
        stand.Wait(.6f);
        stand.Tap(300, 700);
        stand.Wait(.5f);
    }

    /// <summary>
    /// The order matters: opening starts a round of its own, so the tutorial, its hand and the
    /// cover are put away and that round is cleared before the new one starts. The round counts
    /// from 1 in both calls.
    /// </summary>
    private static PetjumpGame Play(Stand stand, PetjumpRoundData data, int round)
    {
        var game = ((PetjumpGameManager)Minigames.Open(stand, MinigameTable.Petjump, round)).Game;
        UserData.SetTutorialDone(MinigameTable.Petjump.Id);
        FingerPanel.Instance!.Hide();
        game.HiderTop.Hide(now: true, removeClones: true);
        game.Clear();
        game.StartRound(data, round);
        return game;
    }
}
